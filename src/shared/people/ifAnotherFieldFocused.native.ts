import { TextInput } from 'react-native';
import type { ifAnotherFieldFocused as web } from './ifAnotherFieldFocused';

/** The next field gets the focus just after this one has lost it. */
export const ifAnotherFieldFocused: typeof web = (_event, act) => {
  setTimeout(() => TextInput.State.currentlyFocusedInput() && act());
};
