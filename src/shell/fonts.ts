import { Asset } from 'expo-asset';
import { fontFiles } from './fontFiles';

const face = (name: string, file: string, more = '') =>
  `@font-face{font-family:"${name}";src:url("${Asset.fromModule(fontFiles[file]!).uri}") format("truetype");font-display:swap${more}}`;

/** Lato and Roboto have no Thai characters. This adds Kanit's, which the browser loads when a Thai text shows. */
const thaiFace = (name: string) => {
  if (name.startsWith('Kanit')) return '';
  const weight = { Black: 'Bold', Bold: 'Medium', Medium: 'Medium' }[name.split('-')[1] ?? ''] ?? 'Regular';
  return face(name, `Kanit-${weight}`, ';unicode-range:U+0E00-0E7F');
};

/**
 * Limits emoji fonts to emoji: they also have digits and wide spaces, which would show while a text's own font loads.
 */
const emojiFace =
  '@font-face{font-family:Faces;src:local("Apple Color Emoji"),local("Segoe UI Emoji"),local("Noto Color Emoji");' +
  'unicode-range:U+200D,U+20E3,U+2300-27BF,U+2B00-2BFF,U+3030-303D,U+3297-3299,U+FE0F,U+1F000-1FAFF,U+E0020-E007F}';

const sheet = document.createElement('style');
sheet.textContent =
  emojiFace +
  Object.keys(fontFiles)
    .map((name) => face(name, name) + thaiFace(name))
    .join('');
document.head.append(sheet);

/** Milliseconds after which the first scene's fonts have usually loaded. */
const PRELOAD_MS = 4000;

/** Preloads the fonts that other texts may need, so that no text changes its font while the user reads it. */
function fetchOthers(): void {
  const isThai = document.documentElement.lang === 'th';
  const needed = Object.keys(fontFiles).filter(
    (name) => name.startsWith('Lato') || (isThai && name.startsWith('Kanit')),
  );
  for (const name of needed) document.fonts.load(`1em ${name}`).catch(() => undefined);
  // Other users may write in Thai, and not every device has a Thai font.
  document.fonts.load('1em Lato-Regular', 'ก').catch(() => undefined);
}

setTimeout(fetchOthers, PRELOAD_MS);

/** Browsers load a font when a text first uses it, and show the text meanwhile. */
export const useAppFonts = (): boolean => true;
