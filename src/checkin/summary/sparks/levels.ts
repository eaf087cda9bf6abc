import { LastWriteWinsOutbox } from '#/shared/records/LastWriteWinsOutbox';
import { improvePlan } from './records';

/** How the lessons of a plan should change, by the ids of the plans. */
export const levels = new LastWriteWinsOutbox<{ improve: string }>(
  'level',
  (_, { write }) => write(),
  ({ improve }, { about }) => improvePlan(about, improve),
);
