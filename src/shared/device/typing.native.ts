import { TextInput } from 'react-native';
import type { isTyping as web } from './typing';

/** React Native keeps the last focused field also when that was removed with its scene. */
export const isTyping: typeof web = () => TextInput.State.currentlyFocusedInput()?.isConnected ?? false;
