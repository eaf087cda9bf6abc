import { signInAs } from '#/app/models/testUser';
import { OpenAIHighlightText } from '#/shared/writing/coach';
import * as records from '../records';
import { analyse } from './analyse';

jest.mock('#/shared/writing/coach', () => ({
  OpenAICoach: () => Promise.resolve(undefined),
  OpenAIHighlightText: jest.fn(),
}));

test.each([
  [{ highlight: ['She listened'] }, ['She listened']],
  [{ highlight: [{ text: 'She listened' }] }, []],
  [{ highlight: { text: 'She listened' } }, []],
  [{}, []],
  ['', []],
])('of the response %j only texts are highlighted and stored', async (reply, phrases) => {
  jest.mocked(OpenAIHighlightText).mockResolvedValue(reply as '');
  const save = jest.spyOn(records, 'saveAnalysis').mockReset().mockResolvedValue();
  const item = { key: 'q', page: 2, show: true, introduce: false, power_tag: 'ps_empathy' };
  const analysis = analyse(item, 'She listened to me', signInAs());
  expect(await analysis.phrases).toEqual(phrases);
  expect(save.mock.calls).toEqual(phrases.length ? [['q', { highlights: phrases }]] : []);
});
