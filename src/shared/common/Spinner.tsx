import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { palette } from '#/shared/style/palette';

interface Props {
  size?: 'small' | 'large' | '';
  color?: string;
}

export const Spinner = ({ size, color = palette.smoke }: Props) => (
  <View style={styles.box}>
    <ActivityIndicator aria-label="Loading" size={size || 'large'} color={color} />
  </View>
);

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
