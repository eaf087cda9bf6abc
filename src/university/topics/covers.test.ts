import { findCovers } from './covers';

const answers = (answer: () => unknown) =>
  (globalThis.fetch = jest.fn(async () => ({ json: async () => answer() })) as unknown as typeof fetch);

test('the name reaches the search whole, and its pictures are offered', async () => {
  const asked = answers(() => ({ results: [{ urls: { full: 'https://a/1?w=800' } }, {}] }));
  expect(await findCovers('Salt & pepper?')).toEqual(['https://a/1?w=800']);
  const [address = ''] = jest.mocked(asked).mock.calls[0] ?? [];
  expect(new URL(address as string).searchParams.get('query')).toBe('Salt & pepper?');
});

test.each([
  ['finds nothing', () => ({ results: [] })],
  ['has no answer', () => ({ errors: ['Rate limit'] })],
  [
    'breaks off',
    () => {
      throw new SyntaxError('no JSON');
    },
  ],
])('five covers are there when the search %s', async (_, answer) => {
  answers(answer);
  expect(await findCovers('Zumba')).toHaveLength(5);
});
