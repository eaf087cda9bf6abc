import { Linking, Platform } from 'react-native';
import { storePages } from '#/app/settings';

const open = (address: string): void =>
  void Linking.openURL(address).catch((error: unknown) => console.warn('The address did not open', error));

/** Opens a web page in the browser. */
export const openPage = (address: string): void => open(address);

/** Opens an empty mail in the user's mail app. Nothing happens without one. */
export const composeMail = (to: string): void => open(`mailto:${to}`);

/** Opens the app's own page in the store that this phone uses. */
export const openStorePage = (): void => open(Platform.OS === 'ios' ? storePages.ios : storePages.android);
