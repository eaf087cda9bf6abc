import { setStringAsync } from 'expo-clipboard';

/** Copies a text. Resolves to false if the browser denies it. */
export const copyText = (text: string): Promise<boolean> =>
  setStringAsync(text).catch((error: unknown) => {
    console.warn('The text could not be copied', error);
    return false;
  });
