import { LastWriteWinsOutbox } from '#/shared/records/LastWriteWinsOutbox';
import { improvePlan } from './records';

/** The user's feedback on the level of a learning plan, by plan id. */
export const planFeedback = new LastWriteWinsOutbox<{ improve: string }>(
  'planFeedback',
  (_, { write }) => write(),
  ({ improve }, { about }) => improvePlan(about, improve),
);
