import { prettifyNumber, setShortestNumber } from './numbers';

test.each([
  [999, '999', '999'],
  [1000, '1k', '1k'],
  [1499, '1.5k', '1k'],
  [1500, '1.5k', '2k'],
  [999_999, '1000k', '1000k'],
  [1_000_000, '1m', '1000k'],
  [1_000_001, '1m', '1M'],
  [2_500_000, '2.5m', '3M'],
])('%d is %s on a track and %s in a list', (value, short, pretty) => {
  expect([setShortestNumber(value), prettifyNumber(value)]).toEqual([short, pretty]);
});
