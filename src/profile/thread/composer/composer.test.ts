import {
  activeButtons,
  chooseEmoji,
  chooseMention,
  noPanels,
  openAssistant,
  type Panel,
  type Panels,
  taps,
} from './panels';
import { superiorsOf } from './superiors';

test('the management chain ends at the top, at a missing record, and before a cycle', async () => {
  const bosses: Record<string, string> = { a: 'b', b: 'c', c: 'a', d: 'gone' };
  const read = async (email: string) => (email in bosses ? { email, firstname: email, boss: bosses[email] } : null);
  const rolesOf = async (email: string, boss: string) =>
    (await superiorsOf(email, boss, read)).map((person) => person.role + person.email);
  expect(await rolesOf('me', 'a')).toEqual(['Top-most — c', 'Line Manager — b', 'Direct Manager — a']);
  expect(await rolesOf('a', 'b')).toEqual(['Top-most — c', 'Direct Manager — b']);
  expect(await rolesOf('me', 'd')).toEqual(['Top-most — d']);
  expect(await rolesOf('me', '')).toEqual([]);
});

const press = (panels: Panels, ...buttons: Panel[]) => buttons.reduce((now, button) => taps[button](now), panels);

test.each<[string, Panels, Panel | undefined, Panel[]]>([
  ['the assistant opens with the thread', openAssistant(noPanels), 'assistant', ['assistant']],
  ['its button closes it', press(openAssistant(noPanels), 'assistant'), undefined, []],
  ['its button opens it again', press(openAssistant(noPanels), 'assistant', 'assistant'), 'assistant', ['assistant']],
  ['another panel replaces it', press(openAssistant(noPanels), 'emoji'), 'emoji', ['emoji']],
  ['the mention panel replaces the emoji panel', press(noPanels, 'emoji', 'mention'), 'mention', ['mention']],
  ['choosing an emoji closes the panel', chooseEmoji(press(noPanels, 'emoji')), undefined, []],
  ['the next tap on its button only resets it', press(chooseEmoji(press(noPanels, 'emoji')), 'emoji'), undefined, []],
  [
    'the tap after that opens the panel',
    press(chooseEmoji(press(noPanels, 'emoji')), 'emoji', 'emoji'),
    'emoji',
    ['emoji'],
  ],
  [
    'the mention button opens its panel again after a choice',
    press(chooseMention(press(noPanels, 'mention')), 'mention'),
    'mention',
    ['mention'],
  ],
])('%s', (_, panels, open, active) => {
  expect(panels.open).toBe(open);
  expect(Object.entries(activeButtons(panels)).flatMap(([panel, on]) => (on ? [panel] : []))).toEqual(active);
});
