import { findCovers } from './covers';

const answers = (answer: () => unknown) =>
  (globalThis.fetch = jest.fn(async () => ({ json: async () => answer() })) as unknown as typeof fetch);

test('the whole name is sent to the search, and its pictures are returned', async () => {
  const fetchMock = answers(() => ({ results: [{ urls: { full: 'https://a/1?w=800' } }, {}] }));
  expect(await findCovers('Salt & pepper?')).toEqual(['https://a/1?w=800']);
  const [url = ''] = jest.mocked(fetchMock).mock.calls[0] ?? [];
  expect(new URL(url as string).searchParams.get('query')).toBe('Salt & pepper?');
});

test.each([
  ['finds nothing', () => ({ results: [] })],
  ['returns an error', () => ({ errors: ['Rate limit'] })],
  [
    'returns invalid JSON',
    () => {
      throw new SyntaxError('no JSON');
    },
  ],
])('there are five default covers when the search %s', async (_, answer) => {
  answers(answer);
  expect(await findCovers('Zumba')).toHaveLength(5);
});
