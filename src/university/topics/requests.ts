/** A topic requested by a user. */
export interface TopicRequest {
  key: string;
  /** Name of the topic. */
  tag: string;
  email: string;
  vote?: number;
  /** E-mail addresses of the users who have voted. */
  vote_users?: readonly string[];
}

/** Stored below the request for each user who has voted. */
export interface TopicVote {
  email: string;
  createdate: string;
}

/** Whether the user may withdraw the request: it is their own, and nobody else has voted for it. */
export const mayRemoveRequest = ({ email, vote = 0, vote_users = [] }: TopicRequest, user: string): boolean =>
  email === user && vote <= 1 && vote_users.includes(user);
