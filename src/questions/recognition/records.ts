import { readChildren } from '#/shared/records/database';
import { addDocument, findDocuments, updateDocument } from '#/shared/records/documents';
import { type Person, readPeople } from '#/shared/records/people';
import { userTime } from '#/shared/time';
import { currentUser } from '#/shared/user';
import { type Colleague, colleagueOf } from './colleague';
import type { Review } from './reviewers';

/** People in the order of their records' keys, without the user. */
async function findPeople(by: 'company' | 'boss', whose: 'company' | 'email'): Promise<Colleague[]> {
  const user = currentUser();
  if (!user) return [];
  const found = await readChildren('users', { orderBy: by, equalTo: user[whose] });
  return found.map(({ value }) => colleagueOf(value)).filter(({ email }) => email !== user.email);
}

export const readColleagues = () => findPeople('company', 'company');
export const readDirectReports = () => findPeople('boss', 'email');

/** Everybody who might be asked for a review. */
export async function readCandidates(): Promise<Person[]> {
  const user = currentUser();
  return user ? readPeople(user.company) : [];
}

/** The peer feedback that the user has received so far. */
export async function readReviews(): Promise<Review[]> {
  const found = await findDocuments<Review>('peerfeedback', { where: [['email_to', '==', currentUser()?.email]] });
  return found.map(({ data }) => data);
}

/** The back end prepares content for it. */
export async function addSkill(skill: string): Promise<void> {
  const user = currentUser();
  if (!user) return;
  const createdate = userTime(user.timezone);
  await addDocument('develop_skills', { email: user.email, skill, status: false, createdate });
}

/** The question comes again on that day. */
export const postpone = (key: string, date: string): Promise<void> =>
  updateDocument(`users_questions/${key}`, { date });
