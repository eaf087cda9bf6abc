import { availableParallelism } from 'node:os';
import { lastLines, run } from '../tools/programs';
import { say, seconds, whileDoing } from '../tools/steps';

export interface Result {
  passed: number;
  failed: number;
  skipped: number;
  /** Output that explains the failures. */
  report: string;
  /** A warning that is printed although nothing failed. */
  remark?: string;
  /** A measured value, printed after the name. */
  note?: string;
}

/** The result of a check that could not finish, or ran nothing. */
export const failedCheck = (report: string): Result => ({ passed: 0, failed: 1, skipped: 0, report });

export const addResults = (results: Result[]): Result => ({
  passed: results.reduce((sum, { passed }) => sum + passed, 0),
  failed: results.reduce((sum, { failed }) => sum + failed, 0),
  skipped: results.reduce((sum, { skipped }) => sum + skipped, 0),
  report: results.map(({ report }) => report).join('\n'),
});

export const formatCounts = ({ passed, failed, skipped }: Result) =>
  `${passed} passed, ${failed} failed${skipped ? `, ${skipped} skipped` : ''}`;

/** Runs a check, and prints its result and its failures. */
export const check = async (name: string, work: () => Promise<Result>): Promise<Result> => {
  const start = Date.now();
  const result = await whileDoing(name, () => work().catch((error: unknown) => failedCheck(String(error))));
  const numbers = result.passed + result.failed > 1 ? formatCounts(result) : undefined;
  const facts = [name, result.note, numbers, seconds(start)].filter(Boolean);
  say(`${result.failed ? '✗' : '✓'} ${facts.join('  ')}`);
  const details = result.failed ? result.report : result.remark;
  if (details) say(`\n${details.trim()}\n`);
  return result;
};

/** Runs a linter or similar program as a check. It is no test, so passing adds nothing to the count. */
export const checkProgram = (name: string, command: string, ...args: string[]) =>
  check(name, async () => {
    const { code, output } = await run(command, args);
    return code === 0 ? { passed: 0, failed: 0, skipped: 0, report: '' } : failedCheck(lastLines(output, 80));
  });

/** Half of the cores: other checks run beside the unit tests, and each browser needs about two. */
export const workers = Math.max(1, Math.floor(availableParallelism() / 2));
