import { TextInput } from 'react-native';
import type { isTyping as web } from './typing';

/** React Native returns the last focused field even after it was unmounted. */
export const isTyping: typeof web = () => TextInput.State.currentlyFocusedInput()?.isConnected ?? false;
