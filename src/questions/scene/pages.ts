import { type ComponentType, lazy } from 'react';
import type { QuestionItem } from '#/app/store';
import type { QuestionPage } from '#/questions/page/contract';

type Load = () => Promise<QuestionPage>;

const notBuilt: Load = () => import('./UnbuiltPage').then((m) => m.UnbuiltPage);

/** The pages of the first days, by the key of their item. */
const welcomePages: Record<string, Load> = {
  welcome1: notBuilt,
  welcome2: notBuilt,
  welcome3: notBuilt,
  welcome4: notBuilt,
  welcome5: notBuilt,
  welcome6: notBuilt,
};

/** The pages of the questions, by their number. */
const questionPages: Record<number, Load> = {
  0: () => import('#/questions/choice/ChoicePage').then((m) => m.QuestionMultiChoices),
  1: () => import('#/questions/choice/ChoicePage').then((m) => m.Question2Choices),
  2: () => import('#/questions/feedback/QuestionTextarea').then((m) => m.QuestionTextarea),
  3: notBuilt, // send a coin
  4: notBuilt, // send gems
  5: notBuilt, // scale
  6: notBuilt, // congratulation: gems
  7: notBuilt, // congratulation: coins
  19: notBuilt, // private note to the manager
  20: notBuilt, // peer feedback
};

const loadOf = ({ key, page }: Pick<QuestionItem, 'key' | 'page'>) => welcomePages[key] ?? questionPages[page];

export const hasPage = (item: Pick<QuestionItem, 'key' | 'page'>): boolean => loadOf(item) !== undefined;

const loaded = new Map<Load, ComponentType<React.ComponentProps<QuestionPage>>>();

/** The page that shows an item. Always the same component for the same kind. */
export function pageOf(item: QuestionItem): QuestionPage | undefined {
  const load = loadOf(item);
  if (!load) return undefined;
  const page = loaded.get(load) ?? lazy(async () => ({ default: await load() }));
  loaded.set(load, page);
  return page;
}
