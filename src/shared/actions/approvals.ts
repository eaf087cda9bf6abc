import { type Deferred, types } from '#/app/store';
import { type Approval, type Decision, decideApproval, readApprovals } from '#/shared/records/approvals';

/** Shows whose rewards wait for this user's word. */
export const initApprovalRedeem =
  (email: string): Deferred<Promise<void>> =>
  async (dispatch) => {
    try {
      dispatch({ type: types.APPROVALS, payload: await readApprovals(email) });
    } catch (error) {
      console.warn('The approvals were not read', error);
    }
  };

export const approvalReward =
  (decision: Decision, approval: Approval): Deferred<Promise<void>> =>
  async (dispatch) => {
    try {
      await decideApproval(approval.id, decision);
      await dispatch(initApprovalRedeem(approval.email));
    } catch (error) {
      console.warn('The reward was not decided', error);
    }
  };
