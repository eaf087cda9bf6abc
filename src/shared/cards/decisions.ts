import { Changes } from '#/shared/reading';
import type { Decision } from '#/shared/records/approvals';
import type { Stored } from '#/shared/records/database';

/** What the user has decided about colleagues' rewards, by the id of the request's card. */
export const changedApprovals = new Changes<Stored>();

export const withDecision =
  (decision: Decision) =>
  (request: Stored): Stored =>
    request.status_approve === 'N' ? { ...request, status_approve: decision } : request;
