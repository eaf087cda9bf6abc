import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from './Avatar';
import { EngagementProgressCircle } from './EngagementProgressCircle';

interface Props {
  picture: string | null | undefined;
  name?: string;
  /** Outer diameter of the ring. */
  size?: number;
  thickness?: number;
  /** Engagement of the person, from 0 to 1. */
  engagement?: number;
  color?: string;
  /** Colour of the ring's empty part. */
  track?: string;
  /** Duration of the ring's animation in milliseconds. */
  duration?: number;
  /** Shown on the picture's lower right edge. */
  badge?: ReactNode;
  /** Shown instead of the picture. */
  children?: ReactNode;
}

/** A person's picture in a ring that shows their engagement. */
export function ProfilePic({
  picture,
  name,
  size = 42,
  thickness = 3,
  engagement = 0,
  color,
  track,
  duration = 0,
  badge,
  children,
}: Props) {
  return (
    <EngagementProgressCircle
      value={engagement}
      size={size}
      thickness={thickness}
      color={color}
      unfilledColor={track}
      animationMethod="timing"
      _duration={duration}
    >
      {children ?? <Avatar picture={picture} name={name} size={size - 2 * thickness - 4} />}
      {badge && <View style={styles.badge}>{badge}</View>}
    </EngagementProgressCircle>
  );
}

const styles = StyleSheet.create({
  badge: { position: 'absolute', right: 0, bottom: 0 },
});
