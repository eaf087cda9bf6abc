import type { Cloud, Feature, Fields } from '../feature';
import { noteActivity } from '../news';
import { fullName, numberOf, pay, userOf } from '../records';

const waits = ({ approval_reward, status }: Fields) => Boolean(approval_reward) && status === 'N';

/** Shows the request to the manager, who decides, and to whoever made it. Both entries share the request's `id`. */
function ask(cloud: Cloud, key: string, redemption: Fields): void {
  const requester = userOf(cloud, redemption.user);
  const approver = requester && userOf(cloud, requester.boss);
  if (!requester || !approver) return;
  const reward = cloud.get(`rewards_company/${redemption.company}/${redemption.reward}`) ?? redemption;
  for (const user of [approver, requester]) {
    noteActivity(cloud, user, {
      id: key,
      redeem_id: key,
      send_to_email: requester.email,
      send_to_name: fullName(requester),
      reward_name: reward?.reward_en ?? reward?.reward ?? '',
      note: redemption.note ?? '',
      type: redemption.type,
      point: numberOf(redemption.qty),
      category: 'reward',
      approval_reward: 'Y',
      status_approve: 'N',
    });
  }
}

/** The first decision counts: an approved reward is delivered, for any other the price goes back. */
function settle(cloud: Cloud, key: string, decision: string): void {
  const path = `redeem_rewards/${key}`;
  const redemption = cloud.document(path);
  if (!redemption || redemption.approval_settled) return;
  cloud.change(path, { status: decision, approval_settled: true });
  if (decision !== 'Y')
    pay(cloud, redemption.user, redemption.type === 'gem' ? 'gem' : 'coin', numberOf(redemption.qty));
}

/** One colleague is waiting for an answer when the manager first looks. */
function seed(cloud: Cloud): void {
  const request = {
    user: 'aiman.zulkarnain@demo.test',
    company: 'demo',
    reward: 'online-course',
    reward_en: 'Online course',
    type: 'coin',
    qty: 120,
    status: 'N',
    approval_reward: 'Y',
    note: 'It is about drawing by hand, for our next guide.',
  };
  cloud.put('redeem_rewards/aiman-course', request);
  ask(cloud, 'aiman-course', request);
}

export const rewardApprovals: Feature = {
  name: 'rewardApprovals',
  seed,
  reactions(on) {
    on.onDocument('redeem_rewards/{key}', ({ cloud, params, before, after }) => {
      if (params.key && !before && after && waits(after)) ask(cloud, params.key, after);
    });
    on.onDocument('here_point_users/{id}', ({ cloud, before, after }) => {
      const decided = before?.status_approve === 'N' && ['Y', 'D', 'C'].includes(after?.status_approve);
      if (decided && after?.redeem_id) settle(cloud, after.redeem_id, after.status_approve);
    });
  },
};
