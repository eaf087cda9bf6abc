import { Outbox } from '#/shared/records/Outbox';
import { stopRetryIfDenied } from '#/shared/records/retry';
import { TIMEOUT_SECONDS, withTimeout } from '#/shared/timeout';
import { updateQuestion } from './records';

/** The days on which the user wants to see questions again, by the keys of the questions. */
export const postponements = new Outbox<{ date: string }>('postponement', ({ date }, key) =>
  withTimeout(TIMEOUT_SECONDS, () => updateQuestion(key, { date })).catch(stopRetryIfDenied),
);
