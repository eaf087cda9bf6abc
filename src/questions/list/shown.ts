import { type Deferred, type QuestionItem, types } from '#/app/store';
import { movedOn } from './move';

export const setQuestions = (list: QuestionItem[]) => ({ type: types.QUESTION_CHANGED, payload: list });

/** Shows the item after `key`, unless the list has moved on already. */
export const nextPage =
  (key: string): Deferred =>
  (dispatch, getState) => {
    const list = getState().main.questions;
    const next = movedOn(list, key);
    if (next === list) return;
    dispatch(setQuestions(next));
    dispatch({ type: types.CURRENT_PAGE_CHANGED, payload: next.findIndex((item) => item.show) });
  };
