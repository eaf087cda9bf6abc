import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { textOr } from '#/shared/records/textOr';
import { palette } from '#/shared/style/palette';

interface Props {
  name: string;
  picture?: string;
}

/** A file's thumbnail, or its extension if there is none. */
export const FileBox = ({ name, picture }: Props) => (
  <View style={styles.box}>
    {picture ? (
      <Picture source={picture} width={44} height={44} fit="cover" />
    ) : (
      <Text font="bold" size={12} color={palette.violet} numberOfLines={1}>
        {textOr('', name).split('.').at(-1)?.toUpperCase()}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  box: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 6,
    backgroundColor: palette.mist,
  },
});
