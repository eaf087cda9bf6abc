import { initialThresholds, OpenAI } from './effort';

const measure = (feedback: string, more = {}) =>
  OpenAI({
    feedback,
    toneCheck: initialThresholds,
    targetScore: 100,
    emojiTone: '😊',
    messageTone: 'Friendly',
    ...more,
  });
/** A text that scores as many points as it has letters. */
const points = (count: number) => 'x'.repeat(count);

test.each([
  ['Great job team', 14.000000000000002, 'rgb(255, 120.6, 0)'],
  ['good good good good', 4.75, 'rgb(255, 93.775, 0)'],
  ['Done 15 tasks!', 13, 'rgb(255, 117.7, 0)'],
  ['a  b', 4, 'rgb(255, 91.6, 0)'],
  ['👍', 0, '#5C3EEB'],
  ['👍 👍', 1, 'rgb(255, 82.9, 0)'],
  ['👩🏽‍⚕️👨‍👩‍👧🇹🇭1️⃣🏴󠁧󠁢󠁳󠁣󠁴󠁿❤️‍🔥', 0, '#5C3EEB'],
  ['#1 * 2', 4, 'rgb(255, 91.6, 0)'],
  ['', 0, '#5C3EEB'],
  [points(50), 50, 'rgb(255, 225, 0)'],
  [points(65), 65, 'rgb(162.5,240, 0)'],
  [points(80), 80, 'rgb(70, 255, 0)'],
  [points(90), 90, 'rgb(70,237.5, 0)'],
  [points(130), 130, 'rgb(70, 220, 70)'],
])('"%s" scores %d', (text, score, color) => {
  expect(measure(text)).toMatchObject({ effort: Math.min(score, 100), effort_all: score, animated_color: color });
});

test('requests the tone once for each threshold, and again after falling below it', () => {
  let toneCheck = initialThresholds;
  const asked = [30, 40, 20, 26].map((count) => {
    const { cal, emojiTone, messageTone, toneCheck: next } = measure(points(count), { toneCheck });
    toneCheck = next;
    return [cal, emojiTone, messageTone];
  });
  expect(asked).toEqual([
    [true, '😊', 'Friendly'],
    [false, '😊', 'Friendly'],
    [false, '😶', ''],
    [true, '😊', 'Friendly'],
  ]);
  expect(measure(points(100)).toneCheck).toEqual({ 25: true, 50: true, 75: true, 100: true });
});

test('without thresholds or a target only the caller decides', () => {
  expect(measure(points(90), { toneCheck: undefined })).toMatchObject({ cal: false, emojiTone: '😊', toneCheck: {} });
  expect(measure(points(90), { targetScore: undefined, calculate: true })).toMatchObject({
    effort: Number.NaN,
    animated_color: '#5C3EEB',
    cal: true,
  });
});
