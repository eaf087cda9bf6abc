import type { UserRow } from '#/app/models';
import { userIn } from '#/shared/people';
import { readAllUsers, usersByKey } from '#/shared/people/users';
import { sendSurely } from '#/shared/records/orders';
import { readUser } from '#/shared/records/user';
import { isSettled } from '#/shared/sessions/session';
import type { SignUp } from '#/shared/sessions/signUp';
import { deviceTime } from '#/shared/time';
import { isAdministrator } from '#/shared/user/roles';
import { readGuests, readSession } from '../records';

/** Those who came to a session and are still in the company. */
export async function readRecipients(session: string, company: string): Promise<SignUp[]> {
  const [guests, people] = await Promise.all([readGuests(session), readAllUsers(company)]);
  const users = usersByKey(people);
  return guests.filter(({ signup_email }) => userIn(users, signup_email));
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
