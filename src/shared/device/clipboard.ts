import { setStringAsync } from 'expo-clipboard';

/** Whether the text can be pasted now: a browser may refuse it. */
export const copyText = (text: string): Promise<boolean> =>
  setStringAsync(text).catch((error: unknown) => {
    console.warn('Nothing was copied', error);
    return false;
  });
