import { BackHandler } from 'react-native';
import type { pressBack as web } from './back';

export function onHardwareBack(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

/** Not needed on phones: only a `Modal` calls it, see `OverlayHost`. */
export const pressBack: typeof web = () => false;
