import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MyUser } from '#/app/store';
import { Picture } from '#/shared/common/Picture';
import { ringColour } from './colours';

interface Props {
  user: MyUser | undefined;
  /** Stands in the picture's place. */
  children?: ReactNode;
}

/** The user's picture in a ring that shows how much they take part. */
export function UserPicture({ user, children }: Props) {
  return (
    <View style={[styles.ring, { borderColor: ringColour(user?.engagement_color) }]}>
      {children ?? (
        <Picture
          source={user?.profilepic || require('#/images/profile_default.png')}
          width={32}
          height={32}
          fit="cover"
          style={styles.picture}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { width: 42, height: 42, borderRadius: 21, borderWidth: 3, alignItems: 'center', justifyContent: 'center' },
  picture: { borderRadius: 16 },
});
