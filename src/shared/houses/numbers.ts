const powers = [
  [1e12, 't'],
  [1e9, 'b'],
  [1e6, 'm'],
  [1e3, 'k'],
] as const;

/** "999", "1.5k": at most two decimals. Rounding doesn't change the unit: 999,999 is "1000k". */
export function setShortestNumber(value: number): string {
  const power = powers.find(([least]) => value >= least);
  return power ? Math.round((value / power[0]) * 100) / 100 + power[1] : String(value);
}

const steps = [
  [1e6, 1e3, 'k'],
  [1e9, 1e6, 'M'],
  [1e12, 1e9, 'B'],
  [Number.POSITIVE_INFINITY, 1e12, 'T'],
] as const;

/** "999", "2k": no decimals. Units start above their power: 1,000,000 is "1000k". */
export function prettifyNumber(value: number): string {
  const step = value < 1000 ? undefined : steps.find(([most]) => value <= most);
  return step ? Math.round(value / step[1]) + step[2] : String(value);
}
