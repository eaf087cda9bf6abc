import { Asset } from 'expo-asset';
import { fontFiles } from './fontFiles';

const sheet = document.createElement('style');
sheet.textContent = Object.entries(fontFiles)
  .map(
    ([name, file]) =>
      `@font-face{font-family:"${name}";src:url("${Asset.fromModule(file).uri}") format("truetype");font-display:swap}`,
  )
  .join('');
document.head.append(sheet);

/** The browser fetches a font when a text first uses it, and shows the text meanwhile. */
export const useAppFonts = (): boolean => true;
