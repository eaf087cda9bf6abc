import { superiorsOf } from './managementLine';
import { keywordIn, namedIn, tracks, withName } from './mentions';
import { chooseEmoji, chooseMention, lit, noPanels, openAssistant, type Panel, type Panels, taps } from './panels';

const emma = { email: 'emma@x.com', firstname: 'Emma' };

test.each([
  ['hello', undefined, 'hello'],
  ['hi @', '', 'hi @Emma '],
  ['hi @em', 'em', 'hi @Emma '],
  ['hi @เอ', '', 'hi @Emma '],
  ['@ben and @e', 'e', '@ben and @Emma '],
  ['@em\nmore', 'em', '@Emma \nmore'],
])('%j searches for %j and becomes %j', (text, keyword, named) => {
  expect([keywordIn(text), withName(text, emma)]).toEqual([keyword, named]);
});

test('suggestions show from an "@" to the next blank', () => {
  const texts = ['mail', 'mail@', 'mail@e', 'mail@e\n', 'mail@e\n ', 'mail@e\n x', ''];
  let before = false;
  expect(texts.map((text) => (before = tracks(text, before)))).toEqual([false, true, true, true, false, false, false]);
});

test('whoever was deleted from the text again is not named', () => {
  expect(namedIn('Thanks @Emma', [emma, { email: 'ben@x.com', firstname: 'Ben' }, emma])).toEqual([emma]);
});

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
  expect(Object.entries(lit(panels)).flatMap(([panel, on]) => (on ? [panel] : []))).toEqual(active);
});
