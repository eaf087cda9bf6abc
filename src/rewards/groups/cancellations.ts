import { Outbox } from '#/shared/records/Outbox';
import { stopRetryIfDenied } from '#/shared/records/retry';
import { cancelGroup } from './records';

/** Pending cancellations of groups, by their key. Resolve to false if a group was complete or cancelled before. */
export const cancellations = new Outbox<{ company: string }, boolean>('groupCancellation', ({ company }, key) =>
  cancelGroup(company, key).catch(stopRetryIfDenied),
);
