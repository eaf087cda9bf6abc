import { store } from '#/app/store';
import { setFilter } from '#/shared/actions';
import { readPeople } from '#/shared/people';
import { currentUser } from '#/shared/user';
import type { PersonFilter } from '../inbox/filter';

/** Begins the inbox with one person's conversations. Their name comes later; without one they do not belong here. */
export async function showTalksWith(email: string): Promise<void> {
  const filter: PersonFilter = { type: 'selectUser', user: email, filter: '' };
  store.dispatch(setFilter(filter));
  const company = currentUser()?.company;
  const people = company ? await readPeople(company).catch(() => undefined) : undefined;
  // The user may have chosen somebody else meanwhile.
  if (!people || store.getState().main.filter !== filter) return;
  const person = people.find((one) => one.email === email);
  store.dispatch(setFilter(person ? { ...filter, firstname: person.firstname, lastname: person.lastname } : null));
}
