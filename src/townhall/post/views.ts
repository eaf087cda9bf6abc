import type { ComponentType } from 'react';
import { type CommentPlace, pollComments, townhallComments } from '#/shared/comments/places';
import type { Wording } from '#/shared/language';
import type { PostKind } from '#/shared/records/posts';
import type { Post } from '../records';
import { Checklist } from './checklist/Checklist';
import type { MiddleProps } from './middle';
import { Ballot } from './poll/Ballot';

interface View {
  /** Stands before the creator's name. */
  by: Wording;
  /** Offers a translation. English for everybody. */
  translate: string;
  comments: (post: string) => CommentPlace;
  /** Only its title can be held: everything else on the page is there to be ticked. */
  heldByTitle?: true;
  /** What people do with such a post, below its texts and files. */
  Middle?: ComponentType<MiddleProps>;
}

/** In what the pages of the kinds of post differ. */
const views: Readonly<Record<PostKind, View>> = {
  topic: { by: ['by', 'โดย'], translate: 'Translate discussion', comments: townhallComments },
  poll: { by: ['By', 'โดย'], translate: 'Translate poll', comments: pollComments, Middle: Ballot },
  checklist: {
    by: ['By', 'By'],
    translate: 'Translate checklist',
    comments: townhallComments,
    heldByTitle: true,
    Middle: Checklist,
  },
};

/** A post of a kind that nobody knows any more reads like a topic. */
export const viewOf = ({ type }: Post): View => views[type] ?? views.topic;
