import { Platform } from 'react-native';

/** The platform's name in requests to the back end. It knows only two, so browsers count as Android. */
export const platform = Platform.OS === 'ios' ? 'ios' : 'android';
