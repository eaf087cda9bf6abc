import { type Attachment, attachmentsIn } from '#/shared/attachments/attachment';
import { everyone } from '#/shared/audience/choice';
import type { Huddle } from '#/shared/audience/visibility';
import type { PostKind } from '#/shared/records/posts';
import { type DraftKey, draftForWeek, drafts } from '#/shared/writing/drafts';
import type { Post } from '../records';

/** An answer of a poll or an item of a checklist while it is written. */
export interface Option {
  key: number;
  text: string;
  /** People may have chosen it: it keeps its place, and cannot be taken away. */
  stored?: true;
}

/** A post while somebody writes or changes it. */
export interface Draft {
  title: string;
  description: string;
  options: readonly Option[];
  huddles: readonly Huddle[];
  comments: boolean;
  respondents: boolean;
  reminder: boolean;
  reminder_day: string;
  reminder_time: string;
  files: readonly Attachment[];
}

interface Rules {
  /** So many options always have a field. */
  options: number;
  /** The first ones cannot be taken away, and need a text. */
  fixed: number;
  /** Every option needs a text; else those without one are left out. */
  allOptions?: true;
  describes?: 'always' | 'perhaps';
  comments: boolean;
}

export const rules: Readonly<Record<PostKind, Rules>> = {
  topic: { options: 0, fixed: 0, describes: 'always', comments: true },
  poll: { options: 2, fixed: 2, allOptions: true, describes: 'perhaps', comments: true },
  checklist: { options: 2, fixed: 1, comments: false },
};

const changeOf = (id: string): string => `post/${id}`;

/** Where the device keeps what the form holds. Changes belong to the post as it was then. */
export const draftKey = (kind: PostKind, post?: Post): DraftKey =>
  post ? { about: `${changeOf(post.id)}/${post.update_date ?? ''}` } : draftForWeek(`post/${kind}`);

/** The post has been changed, or the user has left its form. */
export const forgetChange = (id: string): void => drafts.remove(changeOf(id));

const nextKey = (options: readonly Option[]): number => Math.max(0, ...options.map(({ key }) => key)) + 1;

export const withOption = (options: readonly Option[], text = ''): readonly Option[] => [
  ...options,
  { key: nextKey(options), text },
];

function filledUp(options: readonly Option[], count: number): readonly Option[] {
  return options.length < count ? filledUp(withOption(options), count) : options;
}

const defaults = { reminder_day: 'Monday', reminder_time: '9:00 AM' };

export const newDraft = (kind: PostKind): Draft => ({
  title: '',
  description: '',
  options: filledUp([], rules[kind].options),
  huddles: everyone,
  comments: rules[kind].comments,
  respondents: true,
  reminder: false,
  ...defaults,
  files: [],
});

export const draftOf = (post: Post): Draft => ({
  title: post.title,
  description: post.description ?? '',
  options: filledUp(
    (post.options ?? []).map((text, place) => ({ key: place + 1, text, stored: true })),
    rules[post.type].options,
  ),
  huddles: post.huddles?.length ? post.huddles : everyone,
  comments: !post.comment_disable,
  respondents: post.respondents ?? false,
  reminder: post.reminder ?? false,
  ...defaults,
  ...(post.reminder && {
    reminder_day: post.reminder_day ?? defaults.reminder_day,
    reminder_time: post.reminder_time ?? defaults.reminder_time,
  }),
  files: attachmentsIn(post),
});

export const isRemovable = (kind: PostKind, { stored }: Option, place: number): boolean =>
  !stored && place >= rules[kind].fixed;

/** The first text that must not stay empty: an option is known by its key. Blanks are a text. */
export function missingIn(
  kind: PostKind,
  { title, description, options }: Draft,
): 'title' | 'description' | number | undefined {
  const { describes, allOptions } = rules[kind];
  if (!title) return 'title';
  if (describes === 'always' && !description) return 'description';
  return options.find((option, place) => !option.text && (allOptions || !isRemovable(kind, option, place)))?.key;
}
