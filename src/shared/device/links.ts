import { Linking, Platform } from 'react-native';
import { storePages } from '#/app/settings';
import { inBackground } from '#/shared/inBackground';

/** A phone closes the app over an empty address: a page may not be configured. */
const open = (address: string): void => {
  if (address) inBackground(Linking.openURL(address), 'The address did not open');
};

/** Opens a web page in the browser. */
export const openPage = (address: string): void => open(address);

interface Letter {
  subject?: string;
  body?: string;
}

const mailAddress = (address: string) => encodeURIComponent(address).replace('%40', '@');

/** Opens a mail to one or several people in the user's mail app. Nothing happens without one. */
export function composeMail(to: string | readonly string[], letter: Letter = {}): void {
  const filled = Object.entries(letter).filter(([, text]) => text);
  const fields = filled.map(([name, text]) => `${name}=${encodeURIComponent(text as string)}`).join('&');
  open(`mailto:${[to].flat().map(mailAddress).join(',')}${fields && `?${fields}`}`);
}

/** Opens a message to an official account in the LINE app. Nothing happens without it. */
export const writeToLine = (account: string, text: string): void =>
  open(`line://oaMessage/${account}/?${encodeURIComponent(text)}`);

/** Opens the app's own page in the store that this phone uses. */
export const openStorePage = (): void => open(Platform.OS === 'ios' ? storePages.ios : storePages.android);
