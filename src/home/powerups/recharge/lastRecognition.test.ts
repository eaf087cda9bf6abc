import { lacksScore, recognitionOf, withToneRecords } from './lastRecognition';

test.each([
  [undefined, { user: '', score: 25, emojiTone: '😶' }],
  [
    { send_to_name: 'Anna Maria Smith', effort: '100' },
    { user: 'Anna\u00A0Maria\u00A0S', score: 100, emojiTone: '😶' },
  ],
  [
    { send_to_name: 'Suphaporn', effort: 0, toneAnalyse: [{ tone_id: 'joy' }] },
    { user: 'Suphaporn', score: 25, emojiTone: '🥳' },
  ],
  [
    { effort: 80, toneAnalyse: [{ emojiTone: '🌟', messageTone: 'Appreciative' }] },
    { score: 80, emojiTone: '🌟' },
  ],
])('%j', (card, expected) => {
  expect(recognitionOf(card)).toMatchObject(expected);
});

test('a missing score is taken from the day’s tone records', () => {
  expect([{}, { effort: 25 }, { effort: 99 }, { toneAnalyse: [{ tone_id: 'joy' }] }].map(lacksScore)).toEqual([
    true,
    true,
    false,
    false,
  ]);
  const written = [{ effort: '100', toneAnalyse: [{ emojiTone: '🙏' }] }, { effort: 0 }];
  expect(withToneRecords(recognitionOf({}), written)).toMatchObject({ score: 100, emojiTone: '🙏' });
});
