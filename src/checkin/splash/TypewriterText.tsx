import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Text, TextLanguage } from '#/shared/common/Text';
import { vibration } from '#/shared/device/vibration';
import { emoji } from '#/shared/language/emoji';
import { useTimers } from '#/shared/scene/hooks';
import { palette } from '#/shared/style/palette';

const THAI_SPEED = 50;

const detectThai = (text: string) => /[\u0E00-\u0E7F]/.test(text);

/** A letter with its marks. */
const letter = /.[\p{M}\u0E33]*/gsu;

/** The text cut after so many characters, but never inside an emoji or a letter that is written with several. */
export function splitText(text: string, typed: number): [string, string] {
  const signs = [...text.matchAll(emoji), ...text.matchAll(letter)];
  const divided = signs.find(({ index, 0: sign }) => index < typed && typed < index + sign.length);
  const cut = divided ? divided.index + divided[0].length : typed;
  return [text.slice(0, cut), text.slice(cut)];
}

interface Props {
  text: string;
  /** Milliseconds for each character. */
  speed: number;
  /** All of it is typed. */
  onDone: () => void;
}

/** Stands in the dark from the start and lights up letter by letter, each with a light tick. */
export function TypewriterText({ text, speed, onDone }: Props) {
  const [typed, setTyped] = useState(0);
  const after = useTimers();
  const done = useEffectEvent(onDone);
  const thai = detectThai(text);
  const pause = thai ? THAI_SPEED : speed;

  useEffect(
    () =>
      after(pause, () => {
        if (typed >= text.length) {
          vibration.stop();
          done();
          return;
        }
        setTyped(typed + 1);
        vibration.tick();
      }),
    [after, pause, text, typed],
  );
  useEffect(() => vibration.stop, []);

  const [bright, dark] = splitText(text, typed);
  return (
    <TextLanguage.Provider value={thai ? 'th' : 'en'}>
      <Text
        font={thai ? 'medium' : 'black'}
        size={24}
        color={palette.white}
        style={styles.text}
        accessibilityLabel={text}
      >
        {bright}
        <Text font={thai ? 'medium' : 'black'} color="rgba(0, 0, 0, 0.29)">
          {dark}
        </Text>
      </Text>
    </TextLanguage.Provider>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: 'center', lineHeight: 34, letterSpacing: 0.29 },
});
