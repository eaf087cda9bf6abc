import { readdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';

const fontFiles = ['lato', 'kanit'].flatMap((family) => {
  const folder = dirname(require.resolve(`@expo-google-fonts/${family}/package.json`));
  return readdirSync(folder, { recursive: true })
    .map(String)
    .filter((file) => file.endsWith('.ttf') && !file.includes('Italic'))
    .map((file) => join(folder, file));
});

/** renders an SVG as a PNG. Fonts are loaded only for images with text, which halves the time of all others */
export const png = (svg: string, scale = 1) =>
  new Resvg(svg, {
    fitTo: { mode: 'zoom', value: scale },
    font: { fontFiles: svg.includes('<text') ? fontFiles : [], loadSystemFonts: false, defaultFontFamily: 'Lato' },
  })
    .render()
    .asPng();
