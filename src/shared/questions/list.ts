import type { QuestionItem } from '#/app/store';

export const shownItem = (list: readonly QuestionItem[]): QuestionItem | undefined => list.find((item) => item.show);

export const isLast = (list: readonly QuestionItem[], key: string): boolean => list.at(-1)?.key === key;

export function nextItem(list: readonly QuestionItem[], key: string): QuestionItem | undefined {
  const at = list.findIndex((item) => item.key === key);
  return at < 0 ? undefined : list[at + 1];
}

/** Shows the item after `key`. Returns the same list if `key` is not the item that is shown. */
export function showNextItem(list: QuestionItem[], key: string): QuestionItem[] {
  if (shownItem(list)?.key !== key) return list;
  const at = list.findIndex((item) => item.key === key);
  return list.map((item, index) => {
    if (index === at) return { ...item, show: false };
    return index === at + 1 ? { ...item, show: true } : item;
  });
}

export function insertAfter(list: QuestionItem[], key: string, item: QuestionItem): QuestionItem[] {
  const at = list.findIndex((other) => other.key === key);
  return at < 0 ? list : list.toSpliced(at + 1, 0, item);
}
