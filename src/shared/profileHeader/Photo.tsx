import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { Picture } from '#/shared/common/Picture';
import { ProfilePic } from '#/shared/common/ProfilePic';
import { Touch } from '#/shared/common/Touch';
import { ringColour } from '#/shared/header/colours';
import { useSay } from '#/shared/language';
import { useUser } from '#/shared/user';
import type { Size } from './Balances';
import { ProfileOptions } from './ProfileOptions';

const looks = {
  full: { ring: 76, thickness: 4, photo: 60, menu: 32 },
  low: { ring: 42, thickness: 3, photo: 32, menu: 24 },
};

/** The user's photo in a ring that shows their engagement. A tap opens the profile options. */
export function Photo({ size, children }: { size: Size; children?: ReactNode }) {
  const say = useSay();
  const user = useUser();
  const [open, setOpen] = useState(false);
  const { ring, thickness, photo, menu } = looks[size];
  const picture = <Avatar picture={user?.profilepic} size={photo} />;
  return (
    <>
      <Touch
        label={`${user?.firstname ?? ''} ${say('Profile options', 'ตั้งค่าโปรไฟล์')}`.trim()}
        onPress={() => setOpen(true)}
        style={styles.control}
      >
        <View>
          {size === 'low' && !user?.profilepic ? (
            picture
          ) : (
            <ProfilePic
              picture={user?.profilepic}
              size={ring}
              thickness={thickness}
              engagement={user?.engagement_color ? user.engagement_percent / 100 : 0}
              color={ringColour(user?.engagement_color)}
            >
              {picture}
            </ProfilePic>
          )}
          <Picture
            source={require('#/images/profile_badges/ic_btn_more_white.png')}
            width={menu}
            height={menu}
            style={styles.menu}
          />
        </View>
        {children}
      </Touch>
      <ProfileOptions visible={open} onClose={() => setOpen(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  control: { alignItems: 'center' },
  menu: { position: 'absolute', right: -10, bottom: -4 },
});
