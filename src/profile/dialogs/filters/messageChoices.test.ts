import { sourceOf } from '../../inbox/filter';
import { sendersOf } from '../../team/senders';
import { type Choices, defaultChoices, filterOf, hasUnappliedChoices, withSender } from './messageChoices';

const user = { email: 'me@x.com', firstname: 'Me' } as Parameters<typeof sendersOf>[0];
const [ann, bo] = ['Ann', 'Bo'].map((firstname) => ({ firstname, email: `${firstname.toLowerCase()}@x.com` }));
const lists = {
  nobody: sendersOf(user, []),
  one: sendersOf(user, [ann!]),
  two: sendersOf(user, [ann!, bo!]),
};

test.each<[string, keyof typeof lists, Partial<Choices>, boolean]>([
  ['no choice', 'two', {}, false],
  ['no choice, with one report', 'one', {}, false],
  ['everyone selected again', 'two', { sender: -1 }, false],
  ['a colleague', 'two', { sender: 'ann@x.com' }, true],
  ['the user, with one report', 'one', { sender: 'me@x.com' }, true],
  ['a keyword', 'nobody', { search: 'canal' }, true],
  ['without replied threads', 'two', { filter_replied_status: 1 }, true],
])('%s', (_, list, chosen, expected) => {
  const choices = { ...defaultChoices, ...chosen };
  expect(hasUnappliedChoices(lists[list], choices, null)).toBe(expected);
  expect(sourceOf(filterOf(lists[list], choices)).list).toBe(expected ? 'search' : 'inbox');
});

test('an applied filter has no unapplied choices until something changes', () => {
  const choices = { ...defaultChoices, sender: 'bo@x.com', search: 'canal' };
  const applied = filterOf(lists.two, choices);
  expect(hasUnappliedChoices(lists.two, choices, applied)).toBe(false);
  expect(hasUnappliedChoices(lists.two, { ...choices, search: 'canal ' }, applied)).toBe(true);
  expect(hasUnappliedChoices(lists.two, defaultChoices, applied)).toBe(true);
});

test('the user’s own threads are searched by sender, pending and replied', () => {
  const choices = withSender({ ...defaultChoices, filter_pending_status: 1 }, 'me@x.com', 'me@x.com');
  expect(sourceOf(filterOf(lists.one, choices))).toEqual({
    list: 'search',
    user_create: 'me@x.com',
    pending: true,
    replied: true,
  });
});
