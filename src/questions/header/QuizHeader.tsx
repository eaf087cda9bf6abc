import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { initMyUser, setBadge, setUserEngagement, setUserStarEngagement } from '#/app/actions';
import { models } from '#/app/models';
import { store, useAppSelector } from '#/app/store';
import { useTopSpace } from '#/questions/page/windowHeight';
import { ProfilePic } from '#/shared/common/ProfilePic';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { ShowName } from '#/shared/language';
import { BalancePill } from './BalancePill';
import { getPeriod, ringColour } from './colours';
import { type Engagement, followUser } from './followUser';
import { LevelBadge } from './LevelBadge';
import { MoreButton } from './MoreButton';
import { openMyProfile, openProfileView } from './openers';

interface Props {
  /** "end" on the home scene, whose sky is bright, and where a new level is celebrated. */
  type?: 'end';
  /** The balance that the host knows of. It counts until the stored one changes. */
  coin?: number;
}

interface Level {
  level: number;
  next?: number;
  isManager: boolean;
}

/** Follows the user's record for as long as the header shows. Gives the level, and a new one to celebrate. */
function useLevel(celebrates: boolean): Level {
  const [held, setHeld] = useState<Level>(() => {
    const user = models.user();
    return { level: user?.star ?? 0, isManager: user?.isManager ?? false };
  });
  useEffect(() => {
    const user = models.user();
    if (!user) return undefined;
    const take = ({ star }: Engagement) => {
      const level = Number(star);
      if (!Number.isFinite(level) || level === models.user()?.star) return;
      setHeld((before) => ({ ...before, level: before.next ?? before.level, next: level }));
      // Whoever leaves before the show has seen enough of it.
      setTimeout(() => store.dispatch(setUserStarEngagement({ star: level })), 600);
    };
    return followUser(user.email, {
      unread: (messages) => store.dispatch(setBadge(messages)),
      engagement: celebrates ? take : undefined,
      read({ engagement, powerup }) {
        const past30days: Engagement | undefined = engagement?.past30days;
        if (powerup?.onegem) setHeld((before) => ({ ...before, isManager: true }));
        if (!past30days) return;
        const { progress = 0, progress_color = '' } = past30days;
        store.dispatch(setUserEngagement({ progress, progress_color }));
        if (celebrates) take(past30days);
        else setHeld((before) => ({ ...before, level: Number(past30days.star) || 0 }));
      },
    });
  }, [celebrates]);
  return held;
}

/** A balance that the host knows of is ahead of the stored one, until that changes. */
function useCoins(known = 0): number {
  const stored = useAppSelector((state) => state.scanQrcode.myUser?.coin ?? 0);
  const first = useRef(stored).current;
  return stored === first ? Math.max(stored, known) : stored;
}

/** Who is signed in and what they own, kept up to date. */
export function QuizHeader({ type, coin }: Props) {
  const isHome = type === 'end';
  const user = useAppSelector((state) => state.scanQrcode.myUser);
  const { level, next, isManager } = useLevel(isHome);
  const coins = useCoins(coin);
  const top = 40 + useTopSpace();
  useEffect(() => {
    if (!store.getState().scanQrcode.myUser) store.dispatch(initMyUser());
  }, []);
  return (
    <View style={[styles.strip, { marginTop: top }]}>
      <Touch onPress={openProfileView} style={styles.person}>
        <View>
          <ProfilePic
            picture={user?.profilepic}
            engagement={(user?.engagement_percent ?? 0) / 100}
            color={ringColour(user?.engagement_color)}
            duration={isHome ? 200 : 0}
          />
          <LevelBadge key={next} house={user?.house_id} level={level} next={next} isManager={isManager} />
        </View>
        <Text font="bold" size={16} color={isHome ? getPeriod() : '#FFFFFF'} numberOfLines={1} style={styles.name}>
          {user && ShowName(user.firstname ?? '', user.lastname ?? '')}
        </Text>
      </Touch>
      <MoreButton onPress={openMyProfile} isHome={isHome} />
      <View style={styles.gap} />
      <BalancePill coin={coins} gem={user?.gem ?? 0} />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { height: 32, marginBottom: 10, paddingLeft: 16, flexDirection: 'row', alignItems: 'center' },
  person: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  name: { marginLeft: 10, flexShrink: 1 },
  gap: { flexGrow: 1, minWidth: 8 },
});
