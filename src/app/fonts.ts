import { Asset } from 'expo-asset';
import { fontFiles } from './fontFiles';

/** The browser fetches a font when a text first uses it, and shows the text meanwhile. */
export function useAppFonts(): boolean {
  return declared;
}

const rules = Object.entries(fontFiles).map(
  ([name, file]) =>
    `@font-face{font-family:"${name}";src:url("${Asset.fromModule(file).uri}") format("truetype");font-display:swap}`,
);

const declared = declare(rules.join(''));

function declare(css: string): true {
  const sheet = document.createElement('style');
  sheet.textContent = css;
  document.head.append(sheet);
  return true;
}
