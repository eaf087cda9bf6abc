import type { QuestionItem } from '#/app/store';
import { questionPages } from '#/shared/questions/pages';
import { readable } from '#/shared/style/palette';

type Colours = readonly [light: string, dark: string];

const { note, peers } = questionPages;

/** Fixed colours of pages that ignore the question's category. */
const ownColours: Partial<Record<number, Colours>> = {
  [note]: ['#151515', '#151515'],
  [peers]: ['#00AAA3', '#01545D'],
};

export const coloursOf = ({ pages, light_color, dark_color }: QuestionItem): Colours =>
  ownColours[Number(pages)] ?? [light_color || '#ffd612', dark_color || '#8d0057'];

/**
 * Colour at the top of the page, dark enough for white status bar
 * icons. Undefined if the company's colour is not in hex format.
 */
export function statusBarColourOf(item: QuestionItem): string | undefined {
  const [light] = coloursOf(item);
  return /^#[\da-f]{6}$/i.test(light) ? readable(light) : undefined;
}
