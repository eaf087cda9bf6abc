import { kept } from '#/shared/reading';
import { readChildren, readValue, type Stored } from '#/shared/records/database';
import { emailKey } from '#/shared/records/user';

const SECONDS = 60;

/** The records of those who report to somebody. Who was removed has no address; a leader can be recorded as their own. */
export const readReports = kept(SECONDS, async (manager: string): Promise<(Stored & { key: string })[]> => {
  const found = await readChildren('users', { orderBy: 'boss', equalTo: manager });
  return found.flatMap(({ key, value }) => (value.email && value.email !== manager ? [{ ...value, key }] : []));
});

/** Whether somebody manages people, as the company has it. */
export const readIsManager = kept(SECONDS, async (company: string, email: string): Promise<boolean> => {
  const key = emailKey(email);
  return key !== null && (await readValue(`boss/${company}/${key}`)) !== null;
});
