import { store } from '#/app/store';
import { approvalReward } from '#/shared/actions';
import { Changes } from '#/shared/reading';
import type { Decision } from '#/shared/records/approvals';
import { Choices } from '#/shared/records/Choices';
import type { Stored } from '#/shared/records/database';

/** What the user has decided about colleagues' rewards, by the id of the request's card. */
export const changedApprovals = new Changes<Stored>();

const withDecision =
  (decision: Decision) =>
  (request: Stored): Stored =>
    request.status_approve === 'N' ? { ...request, status_approve: decision } : request;

/** Of several people's the first one counts that the cloud has. */
export const decisions = new Choices<{ decision: Decision }>(
  'approval',
  ({ decision }, { about, write }) => changedApprovals.change(about, withDecision(decision), write),
  ({ decision }, { about, user }) => store.dispatch(approvalReward(decision, { id: about, email: user.email })),
);
