import { Linking } from 'react-native';
import type { AppLinks } from './appLinks';

let taken = false;

export const appLinks: AppLinks = {
  async leaveFor(page) {
    await Linking.openURL(page);
  },
  async takeStartLink(isFor) {
    const link = await Linking.getInitialURL();
    if (taken || !link || !isFor(link)) return null;
    taken = true;
    return link;
  },
  onLink(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
