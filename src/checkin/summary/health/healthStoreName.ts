import { Platform } from 'react-native';

/** Name of the platform's health app. */
export const healthStoreName = Platform.OS === 'ios' ? 'Apple Health' : 'Google Fit';
