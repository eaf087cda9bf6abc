import { isOpen, open } from '#/app/router';
import { store } from '#/app/store';
import { nextPage } from '#/questions/list';
import { isLast, shownItem } from '#/questions/list/move';
import { readHasSummary } from '#/questions/records';

export type Ending = 'spark' | 'quizend';

let usualEnding: Ending = 'quizend';

/** Finds out where the last page leads; home until the cloud has answered. */
export async function learnEnding(company: string): Promise<void> {
  usualEnding = (await readHasSummary(company)) ? 'spark' : 'quizend';
}

export const openEnding = (): void => open(usualEnding);

/** Leaves the page of `item` for the next one or, after the last, for the summary or home. Without effect once that page has gone. */
export function moveOn({ key }: { key: string }, ending?: Ending): void {
  const list = store.getState().main.questions;
  if (!isOpen('questions') || shownItem(list)?.key !== key) return;
  if (!isLast(list, key)) store.dispatch(nextPage(key));
  else open(ending ?? usualEnding);
}
