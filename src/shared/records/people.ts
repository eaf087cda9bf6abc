import { readChildren } from './database';

/** Somebody in the company's index of people. */
export interface Person {
  key: string;
  email: string;
  name: string;
  firstname: string;
  lastname?: string;
  profilepic?: string;
  profilepic_crop?: string;
  profilepic_small?: string;
  user_type?: string;
  team?: string;
  house?: string;
  /** How many reviews were asked of them this month; absent for somebody who cannot be asked. */
  feedback?: number;
}

/** How long a read index serves further searches: somebody who types a name asks many times in a row. */
const freshFor = 60_000;

let kept: { company: string; until: number; people: Promise<Person[]> } | undefined;

async function load(company: string): Promise<Person[]> {
  const children = await readChildren<Omit<Person, 'key'>>(`users_company/${company}`, { orderBy: 'name' });
  return children.map(({ key, value }) => ({ ...value, key }));
}

/** Everybody of the company in the order of their names. */
export function readPeople(company: string): Promise<Person[]> {
  if (kept?.company === company && kept.until > Date.now()) return kept.people;
  const people = load(company);
  const reading = { company, until: Date.now() + freshFor, people };
  kept = reading;
  people.catch(() => {
    if (kept === reading) kept = undefined;
  });
  return people;
}

const plain = (text: string) => text.toLocaleLowerCase().replace(/\s+/g, ' ').trimStart();

/** Those whose name starts with the text, however it is written. An empty text finds everybody. */
export function findPeople<P extends Pick<Person, 'name' | 'firstname' | 'lastname'>>(
  people: readonly P[],
  text: string,
): P[] {
  const start = plain(text);
  return people.filter(({ name, firstname, lastname }) =>
    [name, `${firstname} ${lastname ?? ''}`].some((full) => plain(full ?? '').startsWith(start)),
  );
}
