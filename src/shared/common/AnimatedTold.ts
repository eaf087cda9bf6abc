import Animated from 'react-native-reanimated';
import { ToldView } from './told';

/** A `ToldView` that moves. */
export const AnimatedTold = Animated.createAnimatedComponent(ToldView);
