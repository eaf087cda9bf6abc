import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';

interface Props {
  title: string;
  onClose: () => void;
  children?: ReactNode;
}

export const SheetHead = ({ title, onClose, children }: Props) => (
  <View style={styles.head}>
    <Touch label="Close" onPress={onClose}>
      <Picture source={require('#/images/ic_close2_24px.png')} tint={palette.ink} width={24} height={24} />
    </Touch>
    <Text font="bold" size={18} color={palette.ink} role="heading" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  head: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16 },
  title: { flex: 1 },
});
