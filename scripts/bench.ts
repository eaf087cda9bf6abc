import { answering } from './bench/answer';
import { battle } from './bench/battle';
import { catalogue } from './bench/catalogue';
import { checkIn } from './bench/checkIn';
import { cloud } from './bench/cloud';
import { download } from './bench/download';
import { feed } from './bench/feed';
import { giving } from './bench/giving';
import { inbox } from './bench/inbox';
import type { Measure, Row } from './bench/measure';
import { people } from './bench/people';
import { matchPhone, serveEmptyApp } from './bench/phone';
import { search } from './bench/search';
import { signIn } from './bench/signIn';
import { townHall } from './bench/townHall';
import { track } from './bench/track';
import { tray } from './bench/tray';
import { typing } from './bench/typing';
import { university } from './bench/university';
import { village } from './bench/village';
import { writing } from './bench/writing';
import { openBrowser } from './tools/installChromium';
import { startOwnServer } from './tools/server';
import { Problem, step } from './tools/steps';

const measures: Record<string, Measure> = {
  'Measuring the download': download,
  'Measuring sign-in': signIn,
  'Measuring the start of a check-in': checkIn,
  'Measuring an answer': answering,
  'Measuring the feed': feed,
  'Measuring the rewards': catalogue,
  'Measuring a profile in a large company': people,
  'Measuring the forms of the tray': tray,
  'Measuring thanks with coins': giving,
  'Measuring the inbox': inbox,
  'Measuring the village': village,
  'Measuring the stadium': battle,
  'Measuring the cloud': cloud,
  'Measuring a keystroke': typing,
  'Measuring the writing of an answer': writing,
  'Measuring the search for people': search,
  'Measuring the running track': track,
  'Measuring the university': university,
  'Measuring the town hall': townHall,
};

/** How often a benchmark is repeated that has exceeded a limit. */
const MAX_REPEATS = 2;

/**
 * Compares the rounded values, as printed: two frames take 33.3 ms, and their limit is 33. NaN stands for a failed
 * measurement, and counts as over.
 */
const isOver = ({ value, limit }: Row) => limit !== undefined && !(Math.round(value) <= Math.round(limit));

const formatRow = (row: Row) => {
  const { what, value, unit, limit } = row;
  const comparison = limit === undefined ? '' : `${isOver(row) ? '✗ over' : '✓ at most'} ${Math.round(limit)} ${unit}`;
  return `  ${what.padEnd(42)}${value.toFixed(value < 10 ? 1 : 0).padStart(7)} ${unit}   ${comparison}`.trimEnd();
};

/**
 * Benchmarks download size, speed and latency as on a typical phone, on whatever machine this is. Fails if a value
 * exceeds its limit. Arguments choose the benchmarks whose names contain them.
 */
export default async (words: string[]) => {
  const chosen = Object.entries(measures).filter(
    ([name]) => !words.length || words.some((word) => name.includes(word)),
  );
  if (chosen.length === 0) throw new Problem(`No benchmark has such a name:\n${Object.keys(measures).join('\n')}`);
  const server = await startOwnServer();
  const browser = await openBrowser();
  const bench = { browser, server, emptyApp: await step('Building an empty screen', serveEmptyApp) };
  const match = () => step('Slowing this machine to a phone', () => matchPhone(bench));
  const rows = await match();
  for (const [name, measure] of chosen) {
    let results = await step(name, () => measure(bench));
    // Other programs slow the machine now and then, a regression slows the app each time.
    for (let again = 0; again < MAX_REPEATS && results.some(isOver); again++) {
      await match();
      results = await step(`${name} again`, () => measure(bench));
    }
    rows.push(...results);
  }
  await browser.close();
  console.log(`\n${rows.map(formatRow).join('\n')}`);
  process.exit(rows.some(isOver) ? 1 : 0);
};
