import type { UserRow } from '#/app/models';
import { inBackground } from '#/shared/inBackground';
import { Changes } from '#/shared/reading';
import { followTopic } from '#/shared/records/classrooms';
import { type ListedTopic, withFollow } from './topics';

/** Which topics the user has begun or ended to follow, wherever they show. */
export const changedTopics = new Changes<ListedTopic>();

/** The last tap counts, however quickly they come: what they ask for is written one after another. */
export function follow(user: UserRow, topic: ListedTopic, follows: boolean): void {
  const writing = changedTopics.change(topic.key, withFollow(follows), () => followTopic(user, topic, follows));
  inBackground(writing, 'The topic is followed as before');
}
