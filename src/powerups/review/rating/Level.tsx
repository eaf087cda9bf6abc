import { StyleSheet } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';

interface Props {
  chosen: boolean;
  onPress: () => void;
  children: string;
}

export const Level = ({ chosen, onPress, children }: Props) => (
  <Touch role="radio" aria-checked={chosen} onPress={onPress} style={styles.level}>
    <Picture
      source={
        chosen
          ? require('#/images/power_up_gem/radio_selected_20px.png')
          : require('#/images/power_up_gem/radio_unselected_20px.png')
      }
      width={20}
      height={20}
    />
    <Text font={chosen ? 'bold' : 'regular'} size={15} color={palette.ink}>
      {children}
    </Text>
  </Touch>
);

const styles = StyleSheet.create({ level: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 10 } });
