import { preventAutoHideAsync } from 'expo-splash-screen';

// A phone has its files at hand, but reads them first: its start picture stays until then.
preventAutoHideAsync().catch(() => undefined);

// No scene shows the licences of the libraries, but every copy of the app has to contain them.
require('#/licences.txt');

// oxlint-disable-next-line no-extend-native -- what the language has and the phones' engine lacks
Array.prototype.toSorted ??= function <T>(this: T[], by?: (a: T, b: T) => number) {
  return [...this].sort(by);
};
