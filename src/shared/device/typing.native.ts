import { TextInput } from 'react-native';
import type { isTyping as web } from './typing';

export const isTyping: typeof web = () => TextInput.State.currentlyFocusedInput() !== null;
