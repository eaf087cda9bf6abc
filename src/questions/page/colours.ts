import type { QuestionItem } from '#/app/store';
import { questionPages } from '#/shared/questions/pages';
import { readable } from '#/shared/style/palette';

type Colours = readonly [light: string, dark: string];

const { note, peers } = questionPages;

/** Pages that look the same whatever the question's category. */
const ownColours: Partial<Record<number, Colours>> = {
  [note]: ['#151515', '#151515'],
  [peers]: ['#00AAA3', '#01545D'],
};

export const coloursOf = ({ pages, light_color, dark_color }: QuestionItem): Colours =>
  ownColours[Number(pages)] ?? [light_color || '#ffd612', dark_color || '#8d0057'];

/** The page's upper colour, dark enough for white signs; nothing where the company gives it by a name. */
export function statusBarColourOf(item: QuestionItem): string | undefined {
  const [light] = coloursOf(item);
  return /^#[\da-f]{6}$/i.test(light) ? readable(light) : undefined;
}
