import { StyleSheet, View } from 'react-native';
import { Text, TextLanguage } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { type ShownTone, toneEmoji, toneName } from '../tone';
import { Title } from './cardParts';

function Tone({ emojiTone, messageTone = '' }: ShownTone) {
  return (
    <View style={styles.tone}>
      <Text size={18} style={styles.emoji}>
        {toneEmoji(messageTone) ?? emojiTone}
      </Text>
      <Text font="medium" size={14} color={palette.ink} style={styles.name}>
        {toneName(messageTone)}
      </Text>
    </View>
  );
}

/** How the text will sound: at most three tones. */
export function Tones({ tones }: { tones: readonly ShownTone[] }) {
  const say = useSay();
  return (
    <View>
      <Title>{say('Tone Analyzer', 'วิเคราะห์โทนการสื่อสาร')}</Title>
      {!tones.length && (
        <Text size={14} color={palette.ink} style={styles.none}>
          {say('No tones detected', 'จับอารมณ์ไม่ได้')}
        </Text>
      )}
      <TextLanguage.Provider value="en">
        {tones.slice(0, 3).map((tone, place) => (
          // oxlint-disable-next-line react/no-array-index-key -- equal tones may repeat, and rows hold no state
          <Tone key={place} {...tone} />
        ))}
      </TextLanguage.Provider>
    </View>
  );
}

const styles = StyleSheet.create({
  tone: { flexDirection: 'row', alignItems: 'center', marginTop: 6 },
  emoji: { minWidth: 21, lineHeight: 26, marginRight: 10 },
  name: { lineHeight: 26 },
  none: { marginTop: 6 },
});
