import type { Wording } from '#/shared/language';
import { type PostKind, postViews } from '#/shared/records/posts';

interface Kind {
  view: (typeof postViews)[PostKind];
  form: 'topicCreate' | 'pollCreate' | 'checklistCreate';
  /** Label of the button that creates one. */
  createLabel: Wording;
  /** Word for it in the administrators' menu. */
  adminLabel: string;
}

/** Scenes and labels of each kind of post. `form/forms.tsx` has their forms. */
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

/** Treats posts of an unknown, older kind as topics. */
export const kindOf = ({ type }: { type?: string }): Kind => kinds[type as PostKind] ?? kinds.topic;
