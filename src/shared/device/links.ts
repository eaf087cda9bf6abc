import { Linking } from 'react-native';

const open = (address: string): void => void Linking.openURL(address).catch(() => undefined);

/** Opens a web page in the browser. */
export const openPage = (address: string): void => open(address);

/** Opens an empty mail in the user's mail app. Nothing happens without one. */
export const composeMail = (to: string): void => open(`mailto:${to}`);
