import { store } from '#/app/store';
import { setFilter } from '#/shared/actions';
import { currentUser } from '#/shared/user';
import type { PersonFilter } from '../inbox/filter';
import { readReports } from '../team/records';

/**
 * Filters the inbox by this person if it is the user or a direct report. Otherwise it shows all threads: the filter
 * would reveal who wrote an anonymous message.
 */
export async function showThreadsWith(email: string): Promise<void> {
  const filter: PersonFilter = { type: 'selectUser', user: email, filter: '' };
  store.dispatch(setFilter(filter));
  const user = currentUser();
  if (!user) return;
  const team = email === user.email ? [user] : await readReports(user.email).catch(() => []);
  // The user may have changed the filter since.
  if (store.getState().main.filter !== filter) return;
  const person = team.find((one) => one.email === email);
  store.dispatch(setFilter(person ? { ...filter, firstname: person.firstname, lastname: person.lastname } : null));
}
