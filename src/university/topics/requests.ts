/** A topic that somebody wishes for, as the back office has written it down. */
export interface TopicRequest {
  key: string;
  tag: string;
  email: string;
  vote?: number;
  vote_users?: readonly string[];
}

/** Whoever has asked for a topic may withdraw that, while nobody else wants it. */
export const mayRemoveRequest = ({ email, vote = 0, vote_users = [] }: TopicRequest, user: string): boolean =>
  email === user && vote <= 1 && vote_users.includes(user);
