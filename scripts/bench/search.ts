/*
 * Fills a company with generated people and measures in the page how long a typed character, and
 * the results it changes, take to be painted. The people are written and a first search has shown
 * results before the CPU is slowed, so loading is not measured. The listeners in the page and the
 * loop outside work on the same two arrays, which are emptied before each text.
 */
import { Company } from '../../tests/company';
import { type Measure, median } from './measure';
import { slowDown } from './phone';

const PEOPLE = 20_000;

/**
 * There are 11 first and 7 last names. These counts share no factor, so all 77 pairs occur. Index
 * 25 is the first Hannah Brannigan (25 % 11 = 3, 25 % 7 = 4), for whom `search` waits.
 */
const first = ['Anna', 'Somchai', 'Marta', 'Hannah', 'Nurul', 'Oliver', 'Johanna', 'Ploy', 'Daniela', 'Marlon', 'Mark'];
const last = ['Lindqvist', 'Wongsakul', 'Hartmann', 'Okafor', 'Brannigan', 'Suwannarat', 'Moreira'];

/** From the third character on, each one changes the results. */
const searches = ['hannah l', 'marlon b', 'johanna'];

async function writePeople(server: string, data: string): Promise<void> {
  const people = Array.from({ length: PEOPLE }, (_, index) => {
    const [firstname, lastname] = [first[index % first.length], `${last[index % last.length]} ${index}`];
    const person = { email: `p${index}@demo.test`, firstname, lastname, name: `${firstname} ${lastname}` };
    // The key has `||` where the address has a dot. 40 teams get 500 people each.
    return [`p${index}@demo||test`, { ...person, team: `team-${index % 40}`, profilepic: '' }];
  });
  await new Company(server, data).setValue('users_company/demo', Object.fromEntries(people));
}

/** Runs in the page: records for each typed character when it was painted, and when its search results were. */
const watchLetters = () => {
  const watched = {
    pressed: 0,
    letters: [] as number[],
    people: [] as number[],
    // Keeps the start of this key press, because `pressed` may change before the callbacks run.
    // The timeout puts the reading after the frame's paint. A later change for the same place
    // overwrites the time, so the last one counts.
    notePaint(times: number[], place: number) {
      const start = watched.pressed;
      requestAnimationFrame(() => setTimeout(() => (times[place] = performance.now() - start)));
    },
  };
  const { letters, people, notePaint } = watched;
  document.addEventListener('keydown', ({ timeStamp }) => (watched.pressed = timeStamp), true);
  // `push` returns the new length, so one less is the place of this character.
  document.addEventListener('input', () => notePaint(letters, letters.push(0) - 1));
  // Changes count for the latest character. Before the first one the place is -1, which adds no
  // element to the array.
  const list = new MutationObserver(() => notePaint(people, letters.length - 1));
  list.observe(document.body, { childList: true, subtree: true, characterData: true });
  return watched;
};

/** Measures the search for a colleague in a large company. */
export const search: Measure = async ({ browser, server }) => {
  const data = `demo--bench-search-${Date.now()}`;
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  await page.goto(`${server}/?${new URLSearchParams({ data })}`);
  await writePeople(server, data);
  await page.goto(`${server}/?${new URLSearchParams({ data, as: 'employee@demo.test', scene: 'searchprofile' })}`);
  const field = page.getByPlaceholder('Search by name or team');
  await field.fill('hannah');
  await page.getByText('Hannah Brannigan').first().waitFor();
  await slowDown(page);
  const watched = await page.evaluateHandle(watchLetters);
  const letters: number[] = [];
  const people: number[] = [];
  for (const text of searches) {
    await field.fill(text.slice(0, 2));
    await page.waitForTimeout(700);
    // Drops what `fill` has recorded. The arrays must be emptied in place, since the listeners
    // hold these same ones.
    await watched.evaluate((times) => void (times.letters.length = times.people.length = 0));
    await field.press('End');
    // The pause lets the results of one character appear before the next is typed. The three texts
    // give 6 + 6 + 5 = 17 characters.
    await page.keyboard.type(text.slice(2), { delay: 700 });
    const times = await watched.evaluate((all) => ({ letters: all.letters, people: all.people }));
    letters.push(...times.letters);
    // 0 means that this character has not changed the results.
    people.push(...times.people.filter(Boolean));
  }
  await page.close();
  return [
    { what: 'A character in the search for people', value: median(letters), unit: 'ms', limit: 50 },
    { what: 'Its results among 20,000 people', value: median(people), unit: 'ms', limit: 300 },
  ];
};
