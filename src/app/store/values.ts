import type { UserRow } from '#/app/models';

/** A record whose type only the feature that sets the field knows. */
// oxlint-disable-next-line typescript/no-explicit-any -- see above
export type Plain = Record<string, any>;

/** The signed-in user for the screens. After a refresh it has fewer fields than the stored row. */
export type MyUser = Partial<UserRow> & Pick<UserRow, 'email' | 'company'>;

/** A page of the day's check-in: a question from the back end, or a welcome page. */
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
