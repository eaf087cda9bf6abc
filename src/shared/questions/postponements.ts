import { Outbox } from '#/shared/records/Outbox';
import { stopRetryIfDenied } from '#/shared/records/retry';
import { TIMEOUT_SECONDS, withTimeout } from '#/shared/timeout';
import { updateQuestion } from './records';

/** Sends the dates to which the user has postponed questions, by the key of the question. */
export const postponements = new Outbox<{ date: string }>('postponement', ({ date }, key) =>
  withTimeout(TIMEOUT_SECONDS, () => updateQuestion(key, { date })).catch(stopRetryIfDenied),
);
