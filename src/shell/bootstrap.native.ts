import { preventAutoHideAsync } from 'expo-splash-screen';

// Keep the splash screen until the fonts are loaded.
preventAutoHideAsync().catch(() => undefined);

// No scene shows the libraries' licences, but every copy of the app has to contain them.
require('#/licences.txt');

// oxlint-disable-next-line no-extend-native -- a polyfill, which Hermes lacks
Array.prototype.toSorted ??= function <T>(this: T[], by?: (a: T, b: T) => number) {
  return [...this].sort(by);
};
