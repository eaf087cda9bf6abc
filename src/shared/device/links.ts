import { Linking, Platform } from 'react-native';
import { storePages } from '#/app/settings';
import { inBackground } from '#/shared/inBackground';

/** Ignores an empty URL, which crashes the app on phones: not every page is configured. */
const open = (address: string): void => {
  if (address) inBackground(Linking.openURL(address), 'The URL could not be opened');
};

export const openPage = (address: string): void => open(address);

interface MailFields {
  subject?: string;
  body?: string;
}

const mailAddress = (address: string) => encodeURIComponent(address).replace('%40', '@');

/** Opens a new e-mail in the user's mail app. Nothing happens without one. */
export function composeMail(to: string | readonly string[], fields: MailFields = {}): void {
  const filled = Object.entries(fields).filter(([, text]) => text);
  const query = filled.map(([name, text]) => `${name}=${encodeURIComponent(text as string)}`).join('&');
  open(`mailto:${[to].flat().map(mailAddress).join(',')}${query && `?${query}`}`);
}

/** Opens a message to an official account in the LINE messenger. Nothing happens without the app. */
export const writeToLine = (account: string, text: string): void =>
  open(`line://oaMessage/${account}/?${encodeURIComponent(text)}`);

/** Opens the app's page in the phone's store. */
export const openStorePage = (): void => open(Platform.OS === 'ios' ? storePages.ios : storePages.android);
