import { EngagementProgressCircle } from '#/shared/common/EngagementProgressCircle';
import type { RingProps } from '#/shared/common/ring';

interface Props extends RingProps {
  animationConfig?: { duration?: number };
}

const faint = '#00000029';

/** The ring round the picture of a profile. */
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

/** The one that lies over it has no track of its own. */
export const ProfileProgressCircleTop = (props: Props) => (
  <ProfileProgressCircle unfilledColor="transparent" {...props} />
);
