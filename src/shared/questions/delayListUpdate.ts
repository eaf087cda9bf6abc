import { isOpen, onNavigation } from '#/app/router';
import { store } from '#/app/store';
import { shownItem } from './list';

let answered: string | undefined;

/** An answered page still has something to show: coins in the air, a card, a prize wheel. */
export const delayListUpdate = (key: string): void => {
  answered = key;
};

const hasMovedOn = () =>
  shownItem(store.getState().main.questions)?.key !== answered || !(isOpen('questions') || isOpen('powerskillmain'));

/** Ends when no answered page shows any more: a new list would take it away before its time. */
export function pageLeft(): Promise<void> {
  if (!answered || hasMovedOn()) return Promise.resolve();
  return new Promise((resolve) => {
    const look = () => {
      if (!hasMovedOn()) return;
      for (const stop of stops) stop();
      resolve();
    };
    const stops = [store.subscribe(look), onNavigation(look)];
  });
}
