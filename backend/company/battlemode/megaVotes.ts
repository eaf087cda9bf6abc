import { MEGA_VOTES } from '#/shared/battle/records';
import type { Feature, User } from '../feature';
import { charge, numberOf } from '../records';
import { runningMissionOf } from './weeks';

/** The field is missing until the user has used a mega vote. */
const stockOf = ({ mega_vote = MEGA_VOTES }: User): number => numberOf(mega_vote);

export const megaVotes: Feature = {
  name: 'megaVotes',
  queuedRequests: {
    mega_vote: (_, user) => ({ mega_vote: Math.max(0, stockOf(user) - 1) }),
    /** Only while a mission is running. */
    mega_vote_refill: (_request, user, _now, cloud) =>
      runningMissionOf(cloud, user.company) && stockOf(user) === 0 && charge(cloud, user.email, 'coin', 1)
        ? { mega_vote: MEGA_VOTES }
        : {},
  },
};
