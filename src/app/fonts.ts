import { Asset } from 'expo-asset';
import { fontFiles } from './fontFiles';

const face = (name: string, file: string, more = '') =>
  `@font-face{font-family:"${name}";src:url("${Asset.fromModule(fontFiles[file]!).uri}") format("truetype");font-display:swap${more}}`;

/** Lato and Roboto have no Thai letters: Kanit lends them its own, fetched when a Thai word shows among others. */
const withThai = (name: string) => {
  if (name.startsWith('Kanit')) return '';
  const weight = { Black: 'Bold', Bold: 'Medium', Medium: 'Medium' }[name.split('-')[1] ?? ''] ?? 'Regular';
  return face(name, `Kanit-${weight}`, ';unicode-range:U+0E00-0E7F');
};

const sheet = document.createElement('style');
sheet.textContent = Object.keys(fontFiles)
  .map((name) => face(name, name) + withThai(name))
  .join('');
document.head.append(sheet);

/** The first scene has its own fonts by then. */
const QUIET = 4000;

// Without a connection the app says so in this one, which a Thai page may not have used before.
setTimeout(() => void document.fonts.load('1em Lato-Regular'), QUIET);

/** The browser fetches a font when a text first uses it, and shows the text meanwhile. */
export const useAppFonts = (): boolean => true;
