import type { Deferred } from '#/app/store';
import { approvalsChanged } from '#/app/store/main';
import { type Approval, type Decision, decideApproval, readApprovals } from '#/shared/records/approvals';

/** Shows whose rewards wait for this user's word. */
export const initApprovalRedeem =
  (email: string): Deferred<Promise<void>> =>
  async (dispatch) => {
    try {
      dispatch(approvalsChanged(await readApprovals(email)));
    } catch (error) {
      console.warn('The approvals were not read', error);
    }
  };

export const approvalReward =
  (decision: Decision, approval: Approval): Deferred<Promise<void>> =>
  async (dispatch) => {
    await decideApproval(approval.id, decision);
    await dispatch(initApprovalRedeem(approval.email));
  };
