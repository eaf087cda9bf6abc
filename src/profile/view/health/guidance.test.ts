import { getTextGuidance } from './guidance';

test.each([
  [['green', 'green', 'green'], /^Awesome work/],
  [['green', 'green', 'green', 'red'], /^Quick replies/],
  [['yellow', undefined, 'green'], /^Check in daily/],
  [['red', 'red', 'red'], /^Start engaging daily/],
  [['red', 'red', 'red', 'green'], /^Jump in daily/],
])('%j', (colors, sentence) => expect(getTextGuidance(...colors)[0]).toMatch(sentence));
