import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CloseTouch } from '#/shared/common/CloseTouch';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

interface Props {
  title: string;
  onClose: () => void;
  children?: ReactNode;
}

export const SheetHead = ({ title, onClose, children }: Props) => (
  <View style={styles.head}>
    <CloseTouch onPress={onClose}>
      <Picture source={require('#/images/ic_close2_24px.png')} tint={palette.ink} width={24} height={24} />
    </CloseTouch>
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
