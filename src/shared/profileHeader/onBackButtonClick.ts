import { open, pop } from '#/app/router';
import { store } from '#/app/store';
import { setFilter, setFilterUpdate, stDate } from '#/shared/actions';

/** Leaves a scene that shows who the user is, and its filters behind. What was opened from outside has none below it. */
export function onBackButtonClick(fromOutside = false): void {
  store.dispatch(setFilter(null));
  store.dispatch(setFilterUpdate([]));
  store.dispatch(stDate(Date.now()));
  if (fromOutside) open('quizend');
  else pop();
}
