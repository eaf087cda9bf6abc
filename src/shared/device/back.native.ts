import { BackHandler } from 'react-native';
import { addBackHandler } from './backHandlers';

export function onHardwareBack(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  // iPhones have no back key, but the escape gesture of VoiceOver calls the same handlers.
  const remove = addBackHandler(handler);
  return () => {
    subscription.remove();
    remove();
  };
}
