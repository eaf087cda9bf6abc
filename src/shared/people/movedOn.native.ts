import { TextInput } from 'react-native';
import type { whenMovedOn as web } from './movedOn';

/** The next field takes the focus a moment after this one has lost it. */
export const whenMovedOn: typeof web = (_event, act) => {
  setTimeout(() => TextInput.State.currentlyFocusedInput() && act());
};
