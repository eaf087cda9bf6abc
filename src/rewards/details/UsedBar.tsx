import { StyleSheet, View } from 'react-native';
import { Switch } from '#/shared/common/Switch';
import { MaxFontSizeMultiplier, Text, TextLanguage } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

interface Props {
  used: boolean;
  onChange: (used: boolean) => void;
}

/** Bar with a switch that marks a reward as used. English in every language. */
export function UsedBar({ used, onChange }: Props) {
  return (
    <TextLanguage.Provider value="en">
      <View style={styles.bar}>
        <MaxFontSizeMultiplier.Provider value={1.3}>
          <View style={styles.texts}>
            <Text font="bold" size={15} color={palette.ink}>
              Mark as used
            </Text>
            <Text size={12} color={palette.slate}>
              Track redeemed rewards
            </Text>
          </View>
        </MaxFontSizeMultiplier.Provider>
        <Switch label="Mark as used" value={used} onChange={onChange} color="#2C0D9D" />
      </View>
    </TextLanguage.Provider>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 16,
    right: 16,
    bottom: 16,
    minHeight: 60,
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: palette.white,
    boxShadow: '0 4px 16px rgba(43, 33, 85, 0.3)',
  },
  texts: { flex: 1 },
});
