import type { Stored } from '#/shared/records/database';

/** Somebody, as lists show and find them. */
export interface Person {
  email: string;
  /** First and last name. */
  title: string;
  /** Address of the picture, empty without one. */
  image: string;
  /** The full name as the company writes it, which may be Thai beside a Latin first and last name. */
  name?: string;
  firstname?: string;
  lastname?: string;
  user_type?: string;
  /** Key of the team. */
  team?: string;
  /** Key of the house. */
  house?: string;
}

/** Makes a record of a user, or of the company's index of people, ready for lists. Keeps its other fields. */
export const personOf = <R extends Stored>(record: R): R & Person => ({
  ...record,
  email: record.email,
  title: [record.firstname, record.lastname].filter(Boolean).join(' ') || record.name || '',
  image: record.profilepic_crop || record.profilepic || '',
});
