import type { ComponentType } from 'react';
import { type CommentSection, pollComments, townhallComments } from '#/shared/comments/commentSections';
import type { Wording } from '#/shared/language';
import type { PostKind } from '#/shared/records/posts';
import type { Post } from '../records';
import type { AnswerSectionProps } from './answerSectionProps';
import { Checklist } from './checklist/Checklist';
import { Ballot } from './poll/Ballot';

interface View {
  /** Word before the creator's name. */
  by: Wording;
  /** Label of the button, in English in every language. */
  translateLabel: string;
  comments: (post: string) => CommentSection;
  /** Only a long press on the title opens the menu: users tick items in the rest of the page. */
  onlyTitleLongPresses?: true;
  /** Section below texts and files in which users vote or tick. */
  AnswerSection?: ComponentType<AnswerSectionProps>;
}

/** Differences between the pages of each kind of post. */
const views: Readonly<Record<PostKind, View>> = {
  topic: { by: ['by', 'โดย'], translateLabel: 'Translate discussion', comments: townhallComments },
  poll: { by: ['By', 'โดย'], translateLabel: 'Translate poll', comments: pollComments, AnswerSection: Ballot },
  checklist: {
    by: ['By', 'By'],
    translateLabel: 'Translate checklist',
    comments: townhallComments,
    onlyTitleLongPresses: true,
    AnswerSection: Checklist,
  },
};

/** Shows posts of an unknown, older kind as topics. */
export const viewOf = ({ type }: Post): View => views[type] ?? views.topic;
