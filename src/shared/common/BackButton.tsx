import { useSay } from '#/shared/language';
import { Picture } from './Picture';
import { Touch } from './Touch';

export const backArrow = require('#/images/ic_keyboard_backspace_white.png');

export const BackButton = ({ onPress }: { onPress: () => void }) => (
  <Touch onPress={onPress} label={useSay()('Back', 'ย้อนกลับ')}>
    <Picture source={backArrow} width={32} height={32} />
  </Touch>
);
