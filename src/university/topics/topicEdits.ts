import { store } from '#/app/store';
import { reloadClassRoomTopicList } from '#/shared/actions';
import { changeTopic, type Topic } from '#/shared/records/classrooms';
import { LastWriteWinsOutbox } from '#/shared/records/LastWriteWinsOutbox';
import { changedTopics } from './follows';

interface Edit {
  topic: Topic;
  field: 'name' | 'image';
  value: string;
}

/** Pending new names and covers of topics, by topic and field. */
export const topicEdits = new LastWriteWinsOutbox<Edit>(
  'topicEdit',
  ({ topic, field, value }, { write }) =>
    changedTopics.change(topic.key, (shown) => ({ ...shown, [field]: value }), write),
  async ({ topic, field, value }, { user }) => {
    await changeTopic(field, user, topic, value);
    store.dispatch(reloadClassRoomTopicList(true));
  },
);
