import type { Topic } from '#/shared/records/classrooms';
import { type Dated, oldestFirst } from '#/shared/time/writtenAt';

/** A topic as the company keeps it: one of its own, or what it has made of a topic that all companies share. */
export interface StoredTopic {
  name: string;
  image?: string;
  company?: string;
  /** Who has added it, or was the first to follow or change it. */
  email?: string;
  createdate?: string;
  timezone?: number;
  follower?: number;
  /** Its own id, where it stands for a shared topic. */
  master_id?: string;
  /** Deleted, whatever it says. */
  delete?: unknown;
}

/** One of those that every company begins with. */
export interface MasterTopic {
  name: string;
  image?: string;
  orderby?: number;
}

/** A topic as the user sees it. */
export interface ListedTopic extends Topic {
  /** How many follow it. */
  follower: number;
  /** The user is one of them. */
  follows: boolean;
}

const addedAt: Dated<StoredTopic> = ({ createdate, email, timezone }, at) => at(createdate, email, timezone);

/** Those of every company first, in their order, then the company's own by their age. */
export function mergeTopics(
  masters: Readonly<Record<string, MasterTopic>>,
  stored: Readonly<Record<string, StoredTopic>>,
  followed: ReadonlySet<string>,
): ListedTopic[] {
  const orderOf = ({ orderby }: MasterTopic) => orderby ?? Number.POSITIVE_INFINITY;
  const shared = Object.entries(masters)
    // Two without an order differ by nothing, not even by a number.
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

/** What a company's copy says in place of the shared topic. */
const known = (copy: StoredTopic | undefined) =>
  copy && { name: copy.name, image: copy.image, follower: copy.follower };

/** The list with this member, or without. Their own change may be newer than the list. */
export function withMember(emails: readonly string[], email: string, isIn: boolean): readonly string[] {
  if (emails.includes(email) === isIn) return emails;
  return isIn ? [...emails, email] : emails.filter((one) => one !== email);
}

/** The user begins or ends to follow it. */
export const withFollow =
  (follows: boolean) =>
  (topic: ListedTopic): ListedTopic =>
    topic.follows === follows
      ? topic
      : { ...topic, follows, follower: Math.max(0, topic.follower + (follows ? 1 : -1)) };
