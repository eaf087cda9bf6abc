import { useFonts } from 'expo-font';
import { hide } from 'expo-splash-screen';
import { useEffect } from 'react';
import { fontFiles } from './fontFiles';

/** Whether texts can be drawn. The phone's start picture makes way for them. */
export function useAppFonts(): boolean {
  const [loaded, error] = useFonts(fontFiles);
  const isReady = loaded || error !== null;
  useEffect(() => {
    if (isReady) hide();
  }, [isReady]);
  return isReady;
}
