import { StyleSheet, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { ShowName } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import { Back } from './Back';
import { Balances } from './Balances';
import { Photo } from './Photo';

/** Full header: title, photo, name and balances. It fills the height of its parent. */
export function ProfileHeader({ title }: { title: string }) {
  const user = useUser();
  return (
    <View style={styles.header}>
      <View style={styles.top}>
        <Text size={20} color={palette.white} fixed numberOfLines={1} role="heading">
          {title}
        </Text>
        <View style={styles.back}>
          <Back />
        </View>
      </View>
      <View style={styles.person}>
        <View style={styles.photo}>
          <Photo size="full">
            <Text font="bold" size={16} color={palette.white} fixed numberOfLines={1}>
              {user && ShowName(user.firstname, user.lastname)}
            </Text>
          </Photo>
        </View>
        <Balances size="full" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flex: 1, justifyContent: 'flex-end', gap: 12 },
  top: { height: 32, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 56 },
  back: { position: 'absolute', left: 12, top: 0 },
  person: { height: 90, flexDirection: 'row' },
  photo: { flex: 1, paddingHorizontal: 8 },
});
