import { Picture } from '#/shared/common/Picture';

export const Clouds = () => (
  <Picture source={require('#/images/houses_step/BG_Cloud.png')} width="100%" height={444} fit="cover" steady />
);
