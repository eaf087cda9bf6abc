import { isOpen, onNavigation } from '#/app/router';
import { store } from '#/app/store';
import { shownItem } from './list';

let answered: string | undefined;

/** Delays new lists while an answered page still shows something: flying coins, a card or a prize wheel. */
export const delayListUpdate = (key: string): void => {
  answered = key;
};

const hasMovedOn = () =>
  shownItem(store.getState().main.questions)?.key !== answered || !(isOpen('questions') || isOpen('powerskillmain'));

/** Resolves when the answered page has closed. A new list would remove it too early. */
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
