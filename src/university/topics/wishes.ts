import { Changes } from '#/shared/reading';
import { Choices } from '#/shared/records/Choices';
import { saveVote } from './requestRecords';
import type { TopicRequest } from './requests';

/** Which topics the user has begun or ceased to wish for. */
export const changedRequests = new Changes<TopicRequest>();

const withVote =
  (email: string, wants: boolean) =>
  (request: TopicRequest): TopicRequest => {
    const others = (request.vote_users ?? []).filter((one) => one !== email);
    const vote_users = wants ? [...others, email] : others;
    return { ...request, vote_users, vote: vote_users.length };
  };

/** The user's own ones, by the keys of the requests. */
export const wishes = new Choices<{ wants: boolean }>(
  'wish',
  ({ wants }, { about, user, write }) => changedRequests.change(about, withVote(user.email, wants), write),
  ({ wants }, { about, user }) => saveVote(about, user, wants),
);
