import { Linking } from 'react-native';
import type { AppLinks } from './appLinks';

const session = 'https://brevola.test/session/7';

/** Starts the app, with or without a link that has opened it. */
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

test('the start link is returned once, to the caller that accepts it', async () => {
  const { takeStartLink } = await start(session);
  expect(await takeStartLink((link) => link.includes('sign-on'))).toBeNull();
  expect(await takeStartLink(() => true)).toBe(session);
  expect(await takeStartLink(() => true)).toBeNull();
});

test('a link that no listener handles is returned by takeStartLink', async () => {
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

test('a handled link is not returned as start link, although Android does', async () => {
  const { takeStartLink, onLink, tap } = await start(null);
  onLink(() => true);
  tap(session);
  jest.mocked(Linking.getInitialURL).mockResolvedValue(session);
  expect(await takeStartLink(() => true)).toBeNull();
});
