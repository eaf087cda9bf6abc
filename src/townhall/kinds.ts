import type { Wording } from '#/shared/language';
import { type PostKind, postViews } from '#/shared/records/posts';

interface Kind {
  view: (typeof postViews)[PostKind];
  form: 'topicCreate' | 'pollCreate' | 'checklistCreate';
  /** What begins a new one. */
  begin: Wording;
  /** As administrators call it. */
  word: string;
}

/** What the town hall knows of each kind of post. Its form stands in `form/forms.ts`. */
export const kinds: Readonly<Record<PostKind, Kind>> = {
  topic: { view: postViews.topic, form: 'topicCreate', begin: ['New Topic', 'หัวข้อใหม่'], word: 'Topic' },
  poll: { view: postViews.poll, form: 'pollCreate', begin: ['New Poll', 'โพลล์ใหม่'], word: 'Survey' },
  checklist: {
    view: postViews.checklist,
    form: 'checklistCreate',
    begin: ['New Checklist', 'เช็กลิสต์ใหม่'],
    word: 'Checklist',
  },
};

/** Older posts may be of a kind that nobody knows any more: they read like topics. */
export const kindOf = ({ type }: { type?: string }): Kind => kinds[type as PostKind] ?? kinds.topic;
