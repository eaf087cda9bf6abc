import { selectionAsync } from 'expo-haptics';
import { Vibration as motor, Platform } from 'react-native';
import type { Vibration } from './vibration';

/** On an iPhone `Vibration` only has a long buzz, so ticks use the haptic engine. */
const tick = Platform.select({
  ios: () => void selectionAsync().catch(() => undefined),
  default: () => motor.vibrate(10),
});

export const vibration: Vibration = {
  tick,
  buzz: () => motor.vibrate(),
  stop: () => motor.cancel(),
};
