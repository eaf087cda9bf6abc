import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { Picture } from '#/shared/common/Picture';
import { ringColour } from '#/shared/header/colours';
import { pictureOf } from '#/shared/people/person';
import { useTimers } from '#/shared/scene/hooks';
import { useUser } from '#/shared/user';
import type { Profile } from '../useProfile';
import { ownBadge } from './badge';
import { ProfileProgressCircle, ProfileProgressCircleTop } from './ProfileProgressCircle';

const SIZE = 180;

const Face = ({ profile: { person } }: { profile: Profile }) => <Avatar picture={pictureOf(person)} size={SIZE} />;

const colorOf = (word: string | null | undefined) => word && ringColour(word);

const ring = {
  unfilledColor: 'transparent',
  animationMethod: 'timing',
  shouldAnimateFirstValue: true,
  animationConfig: {},
} as const;

interface Props {
  profile: Profile;
  /** The engagement figures below are visible. The picture moves up to make space for them. */
  revealed: boolean;
}

/** The user's own picture. It opens with a ring that shows their engagement, and then unwinds. */
export function OwnPortrait({ profile, revealed }: Props) {
  const user = useUser();
  const [atOpening] = useState({
    value: (user?.engagement_percent ?? 0) / 100,
    color: colorOf(user?.engagement_color) || 'transparent',
  });
  const after = useTimers();
  const [wound, setWound] = useState(0);
  useEffect(() => {
    after(500, () => setWound(1));
    after(1500, () => setWound(2));
  }, [after]);

  const [rise] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (revealed) Animated.timing(rise, { toValue: -19, duration: 400, delay: 400, useNativeDriver: false }).start();
  }, [rise, revealed]);
  return (
    <Animated.View style={{ marginTop: rise, marginBottom: rise }}>
      <ProfileProgressCircle {...ring} value={wound > 0 ? 0 : atOpening.value} color={atOpening.color}>
        <ProfileProgressCircleTop {...ring} value={wound > 1 ? 0 : 1}>
          <Face profile={profile} />
        </ProfileProgressCircleTop>
      </ProfileProgressCircle>
    </Animated.View>
  );
}

/** A colleague's picture with their level badge. */
export function ColleaguePortrait({ profile }: Pick<Props, 'profile'>) {
  const badge = ownBadge(profile.person);
  return (
    <View style={styles.colleague}>
      <Face profile={profile} />
      {badge !== undefined && <Picture source={badge} width={42} height={42} style={styles.badge} />}
    </View>
  );
}

const styles = StyleSheet.create({
  colleague: { marginTop: 8, width: SIZE, height: SIZE },
  badge: { position: 'absolute', right: 15, bottom: -5 },
});
