import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';

interface Props {
  name: string;
  note?: string;
  picture: string;
  followed: boolean;
  onPress: () => void;
}

/** Row with a runner and a checkbox to follow them. */
export const RunnerChoice = ({ name, note, picture, followed, onPress }: Props) => (
  <Touch role="checkbox" chosen={followed} onPress={onPress} style={styles.row}>
    <Avatar picture={picture} size={42} />
    <View style={styles.words}>
      <Text font="medium" size={16} color={palette.ink} numberOfLines={1}>
        {name}
      </Text>
      {note ? (
        <Text size={12} color={palette.slate} numberOfLines={1}>
          {note}
        </Text>
      ) : null}
    </View>
    <Picture
      source={
        followed
          ? require('#/images/running_track/ic_selected_runner.png')
          : require('#/images/running_track/ic_selected_off.png')
      }
      width={24}
      height={24}
    />
  </Touch>
);

const styles = StyleSheet.create({
  row: { height: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 20 },
  words: { flex: 1 },
});
