import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { createCanvas, GlobalFonts } from '@napi-rs/canvas';
import { root } from '../../tools/programs';

/** Vertical metrics as fractions of the font size. Read from the font file, because canvas libraries round them. */
interface Heights {
  ascent: number;
  descent: number;
  gap: number;
  top: number;
  bottom: number;
}

export interface Font extends Heights {
  name: string;
  /** Cached widths by text. */
  widths: Map<string, number>;
}

function readHeights(file: string): Heights {
  const data = readFileSync(file);
  const tables: Record<string, number> = {};
  for (let i = 0, at = 12; i < data.readUInt16BE(4); i++, at += 16) {
    tables[data.toString('latin1', at, at + 4)] = data.readUInt32BE(at + 8);
  }
  const start = (table: string) => tables[table] ?? 0;
  const unit = data.readUInt16BE(start('head') + 18);
  const at = (table: string, offset: number) => data.readInt16BE(start(table) + offset) / unit;
  return {
    ascent: at('hhea', 4),
    descent: -at('hhea', 6),
    gap: at('hhea', 8),
    top: at('head', 42),
    bottom: -at('head', 38),
  };
}

const fonts = new Map<string, Font>();

/** Registers the app's fonts, which `fontFiles.ts` lists. */
function readFonts(): void {
  if (fonts.size) return;
  const list = readFileSync(join(root, 'src/shell/fontFiles.ts'), 'utf8');
  for (const [, name = '', path = ''] of list.matchAll(/'([\w-]+)': require\('(.+?)'\)/g)) {
    const file = join(root, path.replace(/^#/, 'src').replace(/^@/, 'node_modules/@'));
    GlobalFonts.registerFromPath(file, name);
    fonts.set(name, { name, widths: new Map(), ...readHeights(file) });
  }
}

/** Describes a system font, which is not available here. */
const substitute = (name: string, ascent: number, descent: number, top = ascent, bottom = descent): Font => ({
  name,
  ascent,
  descent,
  top,
  bottom,
  gap: 0,
  widths: new Map(),
});
const systemFont = substitute('sans-serif', 0.927, 0.244, 1.056, 0.271);
export const emojiFont = substitute('Noto Color Emoji', 0.95, 0.25);

interface Wanted {
  fontFamily?: string;
  fontWeight?: string | number;
}

export function fontOf({ fontFamily = '', fontWeight }: Wanted): Font {
  readFonts();
  const isBold = fontWeight === 'bold' || Number(fontWeight) >= 600;
  const weight = isBold ? 'Bold' : Number(fontWeight) === 500 ? 'Medium' : 'Regular';
  return fonts.get(fontFamily) ?? fonts.get(`Roboto-${weight}`) ?? systemFont;
}

/** Fonts for characters that a font lacks. Kanit replaces the Thai font of phones. */
const fallback = ['Kanit-Regular', emojiFont.name];

export const css = (font: Font, size: number): string => `${size}px "${[font.name, ...fallback].join('", "')}"`;

/** Font size at which texts are measured. Widths are cached as fractions of it. */
const MEASURED_SIZE = 100;
const measuring = createCanvas(1, 1).getContext('2d');

const measure = (font: Font, text: string) => {
  measuring.font = css(font, MEASURED_SIZE);
  return measuring.measureText(text);
};

/** Returns the width of a text as a fraction of the font size. */
export function widthOf(font: Font, text: string): number {
  const known = font.widths.get(text);
  if (known !== undefined) return known;
  const width = measure(font, text).width / MEASURED_SIZE;
  font.widths.set(text, width);
  return width;
}

/** Returns how far the glyphs of a text reach above and below the baseline, as fractions of the font size. */
export function glyphExtent(font: Font, text: string): { above: number; below: number } {
  const { actualBoundingBoxAscent, actualBoundingBoxDescent } = measure(font, text);
  return { above: actualBoundingBoxAscent / MEASURED_SIZE, below: actualBoundingBoxDescent / MEASURED_SIZE };
}
