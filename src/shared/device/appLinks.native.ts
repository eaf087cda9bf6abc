import { Linking } from 'react-native';
import type { AppLinks } from './appLinks';

let taken = false;

export const appLinks: AppLinks = {
  async leaveFor(page) {
    await Linking.openURL(page);
  },
  async takeStartLink() {
    if (taken) return null;
    taken = true;
    return Linking.getInitialURL();
  },
  onLink(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
