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

test('the line above ends at the top, at a gap, and where it would turn in a circle', async () => {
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
  ['the assistant comes with a conversation', openAssistant(noPanels), 'assistant', ['assistant']],
  ['its button closes it', press(openAssistant(noPanels), 'assistant'), undefined, []],
  ['and opens it again', press(openAssistant(noPanels), 'assistant', 'assistant'), 'assistant', ['assistant']],
  ['another panel takes its place', press(openAssistant(noPanels), 'emoji'), 'emoji', ['emoji']],
  ['mentions take the place of emojis', press(noPanels, 'emoji', 'mention'), 'mention', ['mention']],
  ['a chosen emoji closes its panel', chooseEmoji(press(noPanels, 'emoji')), undefined, []],
  ['the next tap then only ends the choice', press(chooseEmoji(press(noPanels, 'emoji')), 'emoji'), undefined, []],
  ['and the one after it opens', press(chooseEmoji(press(noPanels, 'emoji')), 'emoji', 'emoji'), 'emoji', ['emoji']],
  ['a second mention can follow', press(chooseMention(press(noPanels, 'mention')), 'mention'), 'mention', ['mention']],
])('%s', (_, panels, open, active) => {
  expect(panels.open).toBe(open);
  expect(Object.entries(activeButtons(panels)).flatMap(([panel, on]) => (on ? [panel] : []))).toEqual(active);
});
