import Constants from 'expo-constants';
import type { Address } from './address';

/** In development the local cloud runs on the machine that serves the code. */
const host = Constants.expoConfig?.hostUri?.split(':')[0] ?? 'localhost';

export const address: Address = {
  origin: `http://${host}:8080`,
  query: new URLSearchParams(),
  appLink: 'brevola://app',
};
