import { Linking } from 'react-native';
import type { AppLinks } from './appLinks';

const session = 'https://brevola.test/session/7';

/** A phone that a link has opened, or none. */
async function start(startLink: string | null) {
  const opened = jest.spyOn(Linking, 'addEventListener').mockReset();
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(startLink);
  let appLinks!: AppLinks;
  await jest.isolateModulesAsync(async () => {
    ({ appLinks } = await import('./appLinks'));
  });
  const tap = (url: string) => opened.mock.calls.forEach(([, listener]) => listener({ url }));
  return { ...appLinks, tap };
}

test('the link that started the app is followed once, by whom it is for', async () => {
  const { takeStartLink } = await start(session);
  expect(await takeStartLink((link) => link.includes('sign-on'))).toBeNull();
  expect(await takeStartLink(() => true)).toBe(session);
  expect(await takeStartLink(() => true)).toBeNull();
});

test('a link that nobody follows waits for the scene that will', async () => {
  const { takeStartLink, onLink, tap } = await start(null);
  tap(session);
  expect(await takeStartLink(() => true)).toBe(session);

  const [first, last] = [jest.fn(() => true), jest.fn(() => true)];
  onLink(first);
  const stop = onLink(last);
  tap(session);
  expect([first, last].map((it) => it.mock.calls.length)).toEqual([0, 1]);
  stop();
  tap(session);
  expect(first).toHaveBeenCalledWith(session);
  expect(await takeStartLink(() => true)).toBeNull();
});

test('a link that was followed is no start link, though an Android names it from then on', async () => {
  const { takeStartLink, onLink, tap } = await start(null);
  onLink(() => true);
  tap(session);
  jest.mocked(Linking.getInitialURL).mockResolvedValue(session);
  expect(await takeStartLink(() => true)).toBeNull();
});
