import { Linking } from 'react-native';
import type { AppLinks } from './appLinks';

type Listener = Parameters<AppLinks['onLink']>[0];

const listeners: Listener[] = [];
let unhandled: string | null = null;

Linking.addEventListener('url', ({ url }) => {
  if (!listeners.toReversed().some((listener) => listener(url))) unhandled = url;
});

/** Read once at startup, because later it can return a link that the `url` event has already delivered. */
const startLink = Linking.getInitialURL().then((link) => {
  unhandled ??= link;
}, console.warn);

export const appLinks: AppLinks = {
  async leaveFor(page) {
    await Linking.openURL(page);
  },
  async takeStartLink(isFor) {
    await startLink;
    const link = unhandled;
    if (!link || !isFor(link)) return null;
    unhandled = null;
    return link;
  },
  onLink(listener) {
    listeners.push(listener);
    return () => void listeners.splice(listeners.indexOf(listener), 1);
  },
};
