import { ScrollView, StyleSheet, View } from 'react-native';
import { Over, OverCard } from '#/shared/common/Dialog';
import { Picture } from '#/shared/common/Picture';
import { SubmitView } from '#/shared/common/StripButton';
import { Text, TextLanguage } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { darker, palette } from '#/shared/style/palette';
import { steps } from './steps';

interface Props {
  step: number;
  onNext: () => void;
  onClose: () => void;
}

/** One card of the guide that leads to a phone whose kilometres count. */
export function Guide({ step, onNext, onClose }: Props) {
  const say = useSay();
  const shown = steps[step];
  if (!shown) return null;
  const heading = say(...shown.heading);
  return (
    <Over label={heading} onClose={onClose}>
      <OverCard style={styles.card}>
        <ScrollView style={styles.body}>
          <Picture source={shown.picture} width={300} height={140} />
          <View style={styles.words}>
            <Text font="medium" size={22} color={palette.ink} role="heading" style={styles.centred}>
              {heading}
            </Text>
            {shown.texts.map((text) => (
              <Text key={text[0]} size={15} color={palette.slate} style={styles.centred}>
                {say(...text)}
              </Text>
            ))}
          </View>
        </ScrollView>
        <TextLanguage.Provider value="en">
          <SubmitView onPress={onNext} backgroundColor={palette.violet} borderColor={darker(palette.violet)}>
            {shown.button}
          </SubmitView>
        </TextLanguage.Provider>
      </OverCard>
    </Over>
  );
}

const styles = StyleSheet.create({
  card: { width: 300, borderRadius: 6, overflow: 'hidden' },
  body: { flexGrow: 0 },
  words: { padding: 20, gap: 12 },
  centred: { textAlign: 'center' },
});
