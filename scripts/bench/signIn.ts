import { type Measure, median } from './measure';
import { timeOfFirstVisit } from './phone';

const ROUNDS = 7;
/** How many times longer than the empty app the sign-in may take. */
const MOST_TIMES = 3;

/** Compares the start of the app with that of the app in `emptyApp.tsx`. */
export const signIn: Measure = async ({ browser, server, emptyApp }) => {
  const times: { signIn: number; empty: number; phone: number }[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    times.push({
      empty: await timeOfFirstVisit(browser, emptyApp, 'empty'),
      signIn: await timeOfFirstVisit(browser, server, 'login'),
      phone: await timeOfFirstVisit(browser, server, 'login', 'phone'),
    });
  }
  return [
    {
      what: 'Sign-in is visible',
      value: median(times.map(({ signIn }) => signIn)),
      unit: 'ms',
      limit: MOST_TIMES * median(times.map(({ empty }) => empty)),
    },
    { what: 'Sign-in on a mobile connection', value: median(times.map(({ phone }) => phone)), unit: 'ms', limit: 2500 },
  ];
};
