import { type Measure, median } from './measure';
import { timeToScene } from './phone';

const ROUNDS = 3;

/** Measures the time from opening the app to the first question, on a new device and with a filled cache. */
export const checkIn: Measure = async ({ browser, server }) => {
  const empty: number[] = [];
  const warm: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const context = await browser.newContext();
    const address = `${server}/?data=demo--bench-${round}`;
    empty.push(await timeToScene(context, `${address}&as=employee@demo.test`, 'questions'));
    warm.push(await timeToScene(context, address, 'questions'));
    await context.close();
  }
  return [
    { what: 'First question, nothing cached', value: median(empty), unit: 'ms' },
    { what: 'First question, app known', value: median(warm), unit: 'ms' },
  ];
};
