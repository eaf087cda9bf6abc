import { Linking } from 'react-native';
import type { AppLinks } from './appLinks';

/** Asked once: later on, a phone may name a link that `onLink` has told. */
let startLink: Promise<string | null> | undefined;
let taken = false;

export const appLinks: AppLinks = {
  async leaveFor(page) {
    await Linking.openURL(page);
  },
  async takeStartLink(isFor) {
    const link = await (startLink ??= Linking.getInitialURL());
    if (taken || !link || !isFor(link)) return null;
    taken = true;
    return link;
  },
  onLink(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
