import { services } from '#/app/settings';
import type { MyUser } from '#/app/store';
import { userTime } from '#/shared/time';
import type { Stored } from './database';
import { addDocument, inTransaction, updateDocument } from './documents';

type Member = Pick<MyUser, 'email' | 'company' | 'timezone'>;

/** A subject that sessions are held on. A master topic belongs to all companies until one of them changes or follows it. */
export interface Topic extends Stored {
  key: string;
  name: string;
  image?: string;
  master?: boolean;
}

export const sessionLink = (id: string) => `${services.appLink}/session/${id}`;

export const createSession = (content: Stored, user: Member): Promise<string> =>
  addDocument('classrooms', (id) => ({
    ...content,
    signup: [],
    calculate: 'N',
    create_date: userTime(user.timezone),
    sharelink: sessionLink(id),
  }));

export const changeSession = (id: string, content: Stored, user: Member): Promise<void> =>
  updateDocument(`classrooms/${id}`, {
    ...content,
    update_date: userTime(user.timezone),
    sharelink: content.sharelink || sessionLink(id),
  });

export const topicPath = (key: string) => `classrooms_topic/${key}`;

/** Who joins a topic, and since when. */
export const membership = ({ email, company, timezone }: Member, key: string) => ({
  company,
  email,
  createdate: userTime(timezone),
  topic_id: key,
});

const newTopic = ({ email, company, timezone }: Member, { name, image }: Topic) => ({
  name,
  image,
  company,
  email,
  createdate: userTime(timezone),
});

/** Changes one field of a topic; a master topic gets the company's own document then. */
export async function changeTopic(field: string, user: Member, topic: Topic, value: unknown): Promise<void> {
  const path = topicPath(topic.key);
  const change = { [field]: value, ...(field === 'delete' && { deletedate: userTime(user.timezone) }) };
  await inTransaction(async ({ read, set, update }) => {
    if (await read(path)) update(path, change);
    else set(path, { ...newTopic(user, topic), ...(topic.master && { master_id: topic.key }), ...change });
  });
}

export async function addLeader(user: Member, key: string): Promise<void> {
  const path = `${topicPath(key)}/leader/${user.email}`;
  await inTransaction(async ({ read, set }) => {
    if (!(await read(path))) set(path, membership(user, key));
  });
}

/** Follower record and count change together or not at all, so that a second phone never counts anybody twice. */
export async function followTopic(user: Member, topic: Topic, follow: boolean): Promise<void> {
  const path = topicPath(topic.key);
  const place = `${path}/follower/${user.email}`;
  await inTransaction(async ({ read, set, update, remove }) => {
    const [held, follows] = await Promise.all([read(path), read(place)]);
    if (held && follow === Boolean(follows)) return;
    if (follow) set(place, membership(user, topic.key));
    else remove(place);
    if (held) update(path, { follower: (held.follower ?? 0) + (follow ? 1 : -1) });
    else if (follow) set(path, { ...newTopic(user, topic), master_id: topic.key, follower: 1 });
  });
}
