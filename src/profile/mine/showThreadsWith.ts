import { store } from '#/app/store';
import { setFilter } from '#/shared/actions';
import { currentUser } from '#/shared/user';
import type { PersonFilter } from '../inbox/filter';
import { readReports } from '../team/records';

/**
 * Begins the inbox with the conversations of the user or of somebody in the team. A message of anybody else stands in
 * the whole inbox: who wrote it without a name must not be told by its filter.
 */
export async function showThreadsWith(email: string): Promise<void> {
  const filter: PersonFilter = { type: 'selectUser', user: email, filter: '' };
  store.dispatch(setFilter(filter));
  const user = currentUser();
  if (!user) return;
  const team = email === user.email ? [user] : await readReports(user.email).catch(() => []);
  // The user may have chosen somebody else meanwhile.
  if (store.getState().main.filter !== filter) return;
  const person = team.find((one) => one.email === email);
  store.dispatch(setFilter(person ? { ...filter, firstname: person.firstname, lastname: person.lastname } : null));
}
