import { Linking } from 'react-native';
import type { AppLinks } from './appLinks';

type Listener = Parameters<AppLinks['onLink']>[0];

const listeners: Listener[] = [];
let waiting: string | null = null;

Linking.addEventListener('url', ({ url }) => {
  if (!listeners.toReversed().some((listener) => listener(url))) waiting = url;
});

/** Asked once and at once: later on, a phone names a link that was told since. */
const startLink = Linking.getInitialURL().then((link) => {
  waiting ??= link;
}, console.warn);

export const appLinks: AppLinks = {
  async leaveFor(page) {
    await Linking.openURL(page);
  },
  async takeStartLink(isFor) {
    await startLink;
    const link = waiting;
    if (!link || !isFor(link)) return null;
    waiting = null;
    return link;
  },
  onLink(listener) {
    listeners.push(listener);
    return () => void listeners.splice(listeners.indexOf(listener), 1);
  },
};
