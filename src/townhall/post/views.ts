import type { ComponentType } from 'react';
import { type CommentSection, pollComments, townhallComments } from '#/shared/comments/commentSections';
import type { Wording } from '#/shared/language';
import type { PostKind } from '#/shared/records/posts';
import type { Post } from '../records';
import type { AnswerSectionProps } from './answerSectionProps';
import { Checklist } from './checklist/Checklist';
import { Ballot } from './poll/Ballot';

interface View {
  /** Stands before the creator's name. */
  by: Wording;
  /** Offers a translation. English for everybody. */
  translateLabel: string;
  comments: (post: string) => CommentSection;
  /** Only its title can be held: everything else on the page is there to be ticked. */
  onlyTitleLongPresses?: true;
  /** What people do with such a post, below its texts and files. */
  AnswerSection?: ComponentType<AnswerSectionProps>;
}

/** In what the pages of the kinds of post differ. */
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

/** A post of a kind that nobody knows any more reads like a topic. */
export const viewOf = ({ type }: Post): View => views[type] ?? views.topic;
