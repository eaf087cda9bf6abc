import { TextInput } from 'react-native';
import type { ifAnotherFieldFocused as web } from './ifAnotherFieldFocused';

/** The next field takes the focus a moment after this one has lost it. */
export const ifAnotherFieldFocused: typeof web = (_event, act) => {
  setTimeout(() => TextInput.State.currentlyFocusedInput() && act());
};
