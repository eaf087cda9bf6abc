import { store } from '#/app/store';
import {
  clickNewReaction,
  clickUpdateCard,
  copyMessage,
  helperMsg,
  messageChanged,
  setDateRangeHolidays,
  setFilter,
  setFilterUpdate,
  setMessageOption,
  setModalAddMyDirect,
  setModalContactUs,
  setModalDirectMgr,
  setModalEditMyDirect,
  setModalEmoji,
  setModalFilter,
  setModalHolidays,
  setModalLanguage,
  setModalStats,
  setModalTeamFeedback,
  setScrollHeader,
  setUpdateModalFilter,
} from '#/shared/actions';

const fields = [
  clickNewReaction,
  clickUpdateCard,
  copyMessage,
  helperMsg,
  messageChanged,
  setDateRangeHolidays,
  setFilter,
  setFilterUpdate,
  setMessageOption,
  setModalAddMyDirect,
  setModalContactUs,
  setModalDirectMgr,
  setModalEditMyDirect,
  setModalEmoji,
  setModalFilter,
  setModalHolidays,
  setModalLanguage,
  setModalStats,
  setModalTeamFeedback,
  setScrollHeader,
  setUpdateModalFilter,
];

/** Puts back what a profile scene that was replaced, with a thread or a dialog open, has left in the store. */
export function resetProfileState(): void {
  for (const { type, first } of fields) store.dispatch({ type, payload: first });
}
