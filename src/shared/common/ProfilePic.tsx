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
  /** How much the person takes part, from 0 to 1. */
  engagement?: number;
  color?: string;
  /** Colour of the ring's empty part. */
  track?: string;
  /** Milliseconds of a move of the ring. */
  duration?: number;
  /** Lies over the picture's lower right edge. */
  badge?: ReactNode;
  /** Stands in the picture's place. */
  children?: ReactNode;
}

/** A person's picture in the ring of their engagement. */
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
