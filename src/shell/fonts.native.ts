import { useFonts } from 'expo-font';
import { hide } from 'expo-splash-screen';
import { useEffect } from 'react';
import { fontFiles } from './fontFiles';

/** Returns whether the fonts are loaded, and then hides the splash screen. */
export function useAppFonts(): boolean {
  const [loaded, error] = useFonts(fontFiles);
  const isReady = loaded || error !== null;
  useEffect(() => {
    if (isReady) hide();
  }, [isReady]);
  return isReady;
}
