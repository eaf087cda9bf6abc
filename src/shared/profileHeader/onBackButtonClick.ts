import { depth, open, pop } from '#/app/router';
import { store } from '#/app/store';
import { setFilter, setFilterUpdate, stDate } from '#/shared/actions';

/** Leaves a scene that shows who the user is, and its filters behind. What has none below it leads home. */
export function onBackButtonClick(): void {
  store.dispatch(setFilter(null));
  store.dispatch(setFilterUpdate([]));
  store.dispatch(stDate(Date.now()));
  if (depth() > 0) pop();
  else open('quizend');
}
