import { Platform } from 'react-native';

/** How the health data of this phone is called. */
export const healthStoreName = Platform.OS === 'ios' ? 'Apple Health' : 'Google Fit';
