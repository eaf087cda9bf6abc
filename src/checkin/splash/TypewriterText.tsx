import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Text, TextLanguage } from '#/shared/common/Text';
import { vibration } from '#/shared/device/vibration';
import { emoji } from '#/shared/language/emoji';
import { useTimers } from '#/shared/scene/hooks';
import { palette } from '#/shared/style/palette';

const THAI_SPEED = 50;

const detectThai = (text: string) => /[\u0E00-\u0E7F]/.test(text);

/** A character with its combining marks. */
const markedCharacter = /.[\p{M}\u0E33]*/gsu;

/** Splits the text after `typed` characters, but never inside an emoji or between a letter and its marks. */
export function splitText(text: string, typed: number): [string, string] {
  const characters = [...text.matchAll(emoji), ...text.matchAll(markedCharacter)];
  const divided = characters.find(({ index, 0: character }) => index < typed && typed < index + character.length);
  const cut = divided ? divided.index + divided[0].length : typed;
  return [text.slice(0, cut), text.slice(cut)];
}

interface Props {
  text: string;
  /** Milliseconds for each character. Thai text has its own speed. */
  speed: number;
  /** Called when the whole text is typed. */
  onDone: () => void;
}

/** Shows the whole text dimmed, then lights it up character by character, each with a short vibration. */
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
