import { useWindowDimensions, View } from 'react-native';
import { useAppSelector } from '#/app/store';
import { useSay } from '#/shared/language';
import { ProfileHeader } from '#/shared/profileHeader/ProfileHeader';
import { ProfileHeaderCollapsed } from '#/shared/profileHeader/ProfileHeaderCollapsed';
import { headerHeights, stripHeight } from './layout';

/** Who it is about, on one line as soon as a list is scrolled (see useCollapsingHeader). */
export function Header() {
  const say = useSay();
  const window = useWindowDimensions();
  const { full, low } = headerHeights(window);
  const collapsed = useAppSelector((state) => state.main.scroll_header === 0);
  return (
    <View style={{ height: collapsed ? low : full, marginBottom: stripHeight(window.height) }}>
      {collapsed ? <ProfileHeaderCollapsed /> : <ProfileHeader title={say('My Profile', 'โปรไฟล์ของฉัน')} />}
    </View>
  );
}
