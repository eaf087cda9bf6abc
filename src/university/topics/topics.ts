import type { StoredTopic, Topic } from '#/shared/records/classrooms';
import { type Dated, oldestFirst } from '#/shared/time/writtenAt';

/** A topic shared by all companies. */
export interface MasterTopic {
  name: string;
  image?: string;
  orderby?: number;
}

/** A topic, with the user's own state. */
export interface ListedTopic extends Topic {
  /** Number of followers. */
  follower: number;
  /** The user follows it. */
  follows: boolean;
}

const addedAt: Dated<StoredTopic> = ({ createdate, email, timezone }, at) => at(createdate, email, timezone);

/** Returns the shared topics in their order, then the company's own, oldest first. */
export function mergeTopics(
  masters: Readonly<Record<string, MasterTopic>>,
  stored: Readonly<Record<string, StoredTopic>>,
  followed: ReadonlySet<string>,
): ListedTopic[] {
  const orderOf = ({ orderby }: MasterTopic) => orderby ?? Number.POSITIVE_INFINITY;
  const shared = Object.entries(masters)
    // `Infinity - Infinity` is NaN, which would break the sort.
    .sort(([, a], [, b]) => (orderOf(a) === orderOf(b) ? 0 : orderOf(a) - orderOf(b)))
    .map(([key, master]) => ({ master, key, copy: Object.values(stored).find(({ master_id }) => master_id === key) }))
    .filter(({ copy }) => !isDeleted(copy))
    .map(({ master, key, copy }) => ({ ...master, ...known(copy), key, master: true }));
  const companys = Object.entries(stored)
    .filter(([, topic]) => !topic.master_id && !isDeleted(topic))
    .map(([key, topic]) => ({ ...topic, key }));
  const own = oldestFirst(companys, addedAt);
  return [...shared, ...own].map((topic) => ({
    ...topic,
    follower: Math.max(0, ('follower' in topic && topic.follower) || 0),
    follows: followed.has(topic.key),
  }));
}

export const isDeleted = (topic: StoredTopic | undefined): boolean => topic !== undefined && 'delete' in topic;

/** Fields that the company's copy overrides. */
const known = (copy: StoredTopic | undefined) =>
  copy && { name: copy.name, image: copy.image, follower: copy.follower };

/** Adds or removes the user: their own change may be newer than the fetched list. */
export function withMember(emails: readonly string[], email: string, isIn: boolean): readonly string[] {
  if (emails.includes(email) === isIn) return emails;
  return isIn ? [...emails, email] : emails.filter((one) => one !== email);
}

/** Follows or unfollows the topic as an optimistic update. */
export const withFollow =
  (follows: boolean) =>
  (topic: ListedTopic): ListedTopic =>
    topic.follows === follows
      ? topic
      : { ...topic, follows, follower: Math.max(0, topic.follower + (follows ? 1 : -1)) };
