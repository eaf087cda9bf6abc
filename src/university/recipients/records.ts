import type { UserRow } from '#/app/models';
import { userIn } from '#/shared/people';
import { readAllUsers, usersByKey } from '#/shared/people/users';
import { sendSurely } from '#/shared/records/orders';
import { readUser } from '#/shared/records/user';
import { isSettled } from '#/shared/sessions/session';
import type { SignUp } from '#/shared/sessions/signUp';
import { deviceTime } from '#/shared/time';
import { isAdministrator } from '#/shared/user/roles';
import { inTime, WAIT_SECONDS } from '#/shared/within';
import { readGuests, readSession } from '../records';

/** Those who came to a session and are still in the company. The list of everybody may lack the newest, or not come. */
export async function readRecipients(session: string, company: string): Promise<SignUp[]> {
  const [guests, people] = await Promise.all([readGuests(session), inTime(WAIT_SECONDS, readAllUsers(company))]);
  const users = usersByKey(people);
  const records = await Promise.all(
    guests.map(async ({ signup_email }) => userIn(users, signup_email) ?? readUser(signup_email)),
  );
  return guests.filter((_, place) => records[place]?.email);
}

interface Gift {
  session: string;
  /** For each of them. */
  coin: number;
  emails: readonly string[];
}

/** Asks the back end to give coins to those who came. Only administrators may, and only once the session is over. */
export async function giveCoins(gift: Gift, { email, company }: UserRow): Promise<'done' | 'refused'> {
  const { session, coin, emails } = gift;
  const [giver, held] = await Promise.all([readUser(email), readSession(session)]);
  if (!isAdministrator(giver ?? undefined) || !held || !isSettled(held)) return 'refused';
  return sendSurely({
    kind: 'sessionGift',
    about: JSON.stringify(gift),
    documents: (key) => ({
      [`classrooms_gift/${key}`]: {
        company,
        class_id: session,
        coin,
        members: emails.map((one) => ({ email: one })),
        date: deviceTime(),
      },
    }),
  });
}
