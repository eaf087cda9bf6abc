import { EngagementProgressCircle } from '#/shared/common/EngagementProgressCircle';
import type { RingProps } from '#/shared/common/ring';

interface Props extends RingProps {
  animationConfig?: { duration?: number };
}

const faint = '#00000029';

/** The ring around a profile picture. */
export const ProfileProgressCircle = ({
  size = 220,
  thickness = 8,
  unfilledColor = faint,
  animationConfig = { duration: 200 },
  ...ring
}: Props) => (
  <EngagementProgressCircle
    {...ring}
    size={size}
    thickness={thickness}
    unfilledColor={unfilledColor}
    _duration={animationConfig.duration}
  />
);

/** A second ring above it, without a background track. */
export const ProfileProgressCircleTop = (props: Props) => (
  <ProfileProgressCircle unfilledColor="transparent" {...props} />
);
