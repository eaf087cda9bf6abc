import type { Wording } from '#/shared/language';
import { type PostKind, postViews } from '#/shared/records/posts';

interface Kind {
  view: (typeof postViews)[PostKind];
  form: 'topicCreate' | 'pollCreate' | 'checklistCreate';
  /** What begins a new one. */
  createLabel: Wording;
  /** As administrators call it. */
  adminLabel: string;
}

/** What the town hall knows of each kind of post. Its form stands in `form/forms.ts`. */
export const kinds: Readonly<Record<PostKind, Kind>> = {
  topic: { view: postViews.topic, form: 'topicCreate', createLabel: ['New Topic', 'หัวข้อใหม่'], adminLabel: 'Topic' },
  poll: { view: postViews.poll, form: 'pollCreate', createLabel: ['New Poll', 'โพลล์ใหม่'], adminLabel: 'Survey' },
  checklist: {
    view: postViews.checklist,
    form: 'checklistCreate',
    createLabel: ['New Checklist', 'เช็กลิสต์ใหม่'],
    adminLabel: 'Checklist',
  },
};

/** Older posts may be of a kind that nobody knows any more: they read like topics. */
export const kindOf = ({ type }: { type?: string }): Kind => kinds[type as PostKind] ?? kinds.topic;
