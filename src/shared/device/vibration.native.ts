import { selectionAsync } from 'expo-haptics';
import { Vibration as motor, Platform } from 'react-native';
import type { Vibration } from './vibration';

/** The motor of an iPhone cannot do less than a long buzz: ticks are left to its haptic engine. */
const tick = Platform.select({
  ios: () => void selectionAsync().catch(() => undefined),
  default: () => motor.vibrate(10),
});

export const vibration: Vibration = {
  tick,
  buzz: () => motor.vibrate(),
  stop: () => motor.cancel(),
};
