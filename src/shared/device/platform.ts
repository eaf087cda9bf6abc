import { Platform } from 'react-native';

/** What the back end calls this phone. It knows two kinds: a browser counts as an Android. */
export const platform = Platform.OS === 'ios' ? 'ios' : 'android';
