import { checkMessageAnswer } from './checkMessageAnswer';

test.each([
  ['a'.repeat(14), /too short/],
  [`  ${'a'.repeat(14)}  `, /too short/],
  ['?!'.repeat(10), /meaningful/],
  ['2026 2027 2028 2029', /meaningful/],
  [`good ${'😀'.repeat(8)}`, /meaningful/],
  ['a'.repeat(15), /^$/],
  ['วันนี้รู้สึกดีมากเลย', /^$/],
])('%s', (text, flaw) => {
  expect(checkMessageAnswer(text)?.[0] ?? '').toMatch(flaw);
});
