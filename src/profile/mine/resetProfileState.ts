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

/**
 * Resets the store's fields of this scene. An earlier instance that was replaced while a thread or a dialog was open
 * leaves them set.
 */
export function resetProfileState(): void {
  for (const { type, first } of fields) store.dispatch({ type, payload: first });
}
