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

/** Only for faces: an emoji font has digits and wide blanks too, and lends them to texts whose own font is still coming. */
const faces =
  '@font-face{font-family:Faces;src:local("Apple Color Emoji"),local("Segoe UI Emoji"),local("Noto Color Emoji");' +
  'unicode-range:U+200D,U+20E3,U+2300-27BF,U+2B00-2BFF,U+3030-303D,U+3297-3299,U+FE0F,U+1F000-1FAFF,U+E0020-E007F}';

const sheet = document.createElement('style');
sheet.textContent =
  faces +
  Object.keys(fontFiles)
    .map((name) => face(name, name) + withThai(name))
    .join('');
document.head.append(sheet);

/** The first scene has its own fonts by then. */
const QUIET = 4000;

/** The fonts that later texts may need: none of these changes its letters under its reader. */
function fetchOthers(): void {
  const isThai = document.documentElement.lang === 'th';
  const needed = Object.keys(fontFiles).filter(
    (name) => name.startsWith('Lato') || (isThai && name.startsWith('Kanit')),
  );
  for (const name of needed) document.fonts.load(`1em ${name}`).catch(() => undefined);
  // Colleagues write in Thai too, and not every machine has letters of its own for it.
  document.fonts.load('1em Lato-Regular', 'ก').catch(() => undefined);
}

setTimeout(fetchOthers, QUIET);

/** The browser fetches a font when a text first uses it, and shows the text meanwhile. */
export const useAppFonts = (): boolean => true;
