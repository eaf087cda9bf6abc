import { StyleSheet, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';

type Texts = readonly [english: string, thai: string];

interface Option {
  label: Texts;
  onPress(): void;
}

interface Props {
  cancel: Option;
  confirm: Option;
  color?: string;
}

/** The two buttons at the foot of a dialog. */
export function Choice({ cancel, confirm, color = '#00ACC1' }: Props) {
  const say = useSay();
  const button = ({ label, onPress }: Option, tint: string) => (
    <Touch onPress={onPress} style={styles.button}>
      <Text font="bold" size={14} color={tint} style={styles.label}>
        {say(...label)}
      </Text>
    </Touch>
  );
  return (
    <View style={styles.row}>
      {button(cancel, '#8C8C9A')}
      {button(confirm, color)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', marginTop: 12, marginRight: -8 },
  button: { minWidth: 64, height: 44, paddingHorizontal: 10, alignItems: 'center', justifyContent: 'center' },
  label: { letterSpacing: 1.1 },
});
