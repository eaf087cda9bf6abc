import type { UserRow } from '#/app/models';

/** A record whose meaning belongs to the feature that fills the field. */
// oxlint-disable-next-line typescript/no-explicit-any -- see above
export type Plain = Record<string, any>;

/** The signed-in user as the screens see it. A refresh holds fewer fields than the stored row. */
export type MyUser = Partial<UserRow> & Pick<UserRow, 'email' | 'company'>;

/** One page of the day's check-in: a question as the back end prepared it, or a welcome page. */
export interface QuestionItem {
  key: string;
  page: number;
  show: boolean;
  introduce: boolean;
  doubletab?: boolean;
  light_color?: string;
  dark_color?: string;
  // oxlint-disable-next-line typescript/no-explicit-any -- the question's own fields; their meaning stands in the questions feature
  [field: string]: any;
}
