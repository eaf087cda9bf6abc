import { depth, open, pop } from '#/app/router';
import { store } from '#/app/store';
import { setFilter, setFilterUpdate, stDate } from '#/shared/actions';

/** Closes a profile scene and resets its filters. Opens the home scene if there is none below. */
export function onBackButtonClick(): void {
  store.dispatch(setFilter(null));
  store.dispatch(setFilterUpdate([]));
  store.dispatch(stDate(Date.now()));
  if (depth() > 0) pop();
  else open('quizend');
}
