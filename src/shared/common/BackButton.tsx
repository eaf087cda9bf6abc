import { Picture } from './Picture';
import { Touch } from './Touch';

export const BackButton = ({ onPress }: { onPress: () => void }) => (
  <Touch onPress={onPress} label="Back">
    <Picture source={require('#/images/ic_keyboard_backspace_white.png')} width={32} height={32} />
  </Touch>
);
