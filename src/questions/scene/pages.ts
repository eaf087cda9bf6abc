import type { QuestionItem } from '#/app/store';
import type { QuestionPage } from '#/questions/page/contract';
import { fetchedLater } from '#/shared/scene/fetchedLater';

type Load = () => Promise<QuestionPage>;

const guide: Load = () => import('#/questions/welcome/WelcomeGuidePage').then((m) => m.WelcomeGuidePage);

/** The pages of the first days, by the key of their item. */
const welcomePages: Record<string, Load> = {
  welcome1: guide,
  welcome2: guide,
  welcome3: guide,
  welcome4: guide,
  welcome5: () => import('#/questions/welcome/QuizWelcome2').then((m) => m.QuizWelcome2),
  welcome6: guide,
};

/** The pages of the questions, by their number. */
const questionPages: Record<number, Load> = {
  0: () => import('#/questions/choice/ChoicePage').then((m) => m.QuestionMultiChoices),
  1: () => import('#/questions/choice/ChoicePage').then((m) => m.Question2Choices),
  2: () => import('#/questions/feedback/QuestionTextarea').then((m) => m.QuestionTextarea),
  3: () => import('#/questions/recognition/QuestionSentCoin').then((m) => m.QuestionSentCoin),
  4: () => import('#/questions/recognition/Quiz3C2').then((m) => m.Quiz3C2),
  5: () => import('#/questions/scale/QuestionScale').then((m) => m.QuestionScale),
  6: () => import('#/questions/congratulation/pages').then((m) => m.GemPage),
  7: () => import('#/questions/congratulation/pages').then((m) => m.CoinPage),
  19: () => import('#/questions/recognition/QuestionSpecialAccess').then((m) => m.QuestionSpecialAccess),
  20: () => import('#/questions/recognition/QuizPeer').then((m) => m.QuizPeer),
};

const loadOf = ({ key, page }: Pick<QuestionItem, 'key' | 'page'>) => welcomePages[key] ?? questionPages[page];

export const hasPage = (item: Pick<QuestionItem, 'key' | 'page'>): boolean => loadOf(item) !== undefined;

const pages = new Map<Load, QuestionPage>();

/** The page that shows an item. Always the same component for the same kind. */
export function pageOf(item: QuestionItem): QuestionPage | undefined {
  const load = loadOf(item);
  if (!load) return undefined;
  const page = pages.get(load) ?? fetchedLater(load);
  pages.set(load, page);
  return page;
}
