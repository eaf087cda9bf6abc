import { type Measure, median } from './measure';
import { timeOfFirstVisit } from './phone';

const ROUNDS = 7;
/** The sign-in may take so many times as long as one text. */
const MOST_TIMES = 3;

/** The first thing anybody sees, against what nobody could make quicker. */
export const signIn: Measure = async ({ browser, server, oneText }) => {
  const times: { signIn: number; empty: number; phone: number }[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    times.push({
      empty: await timeOfFirstVisit(browser, oneText, 'empty'),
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
    { what: 'Sign-in on a phone’s line', value: median(times.map(({ phone }) => phone)), unit: 'ms', limit: 2500 },
  ];
};
