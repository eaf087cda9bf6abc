import { useFonts } from 'expo-font';
import { fontFiles } from './fontFiles';

export function useAppFonts(): boolean {
  const [loaded, error] = useFonts(fontFiles);
  return loaded || error !== null;
}
