import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { plainEnvironment } from '../tools/build';
import { lastLines, root, run, tool } from '../tools/programs';
import { type Result, brokeOff, workers } from './check';

/** Runs a test program and reads the report that it writes. No report, no tests or an unexplained failure all count as one. */
const runTests = async <Report>(
  name: string,
  args: (report: string) => string[],
  read: (report: Report, output: string) => Result,
): Promise<Result> => {
  const file = join(root, '.cache', `${name}.json`);
  rmSync(file, { force: true });
  const env = { ...plainEnvironment(), PLAYWRIGHT_JSON_OUTPUT_FILE: file, FORCE_COLOR: '0' };
  const { code, output } = await run(tool(name), args(file), env);
  try {
    const result = read(JSON.parse(readFileSync(file, 'utf8')), output);
    if (result.failed || (code === 0 && result.passed)) return result;
  } catch {
    // Without a report the output tells what happened.
  }
  return brokeOff(lastLines(output) || 'No test was found.');
};

interface JestReport {
  numPassedTests: number;
  numFailedTests: number;
  numPendingTests: number;
  numRuntimeErrorTestSuites: number;
  testResults: { message: string }[];
}

/** The tests that stand beside what they test. */
export const unitTests = () =>
  runTests<JestReport>(
    'jest',
    (file) => ['--json', `--outputFile=${file}`, `--maxWorkers=${workers}`],
    (report) => ({
      passed: report.numPassedTests,
      failed: report.numFailedTests + report.numRuntimeErrorTestSuites,
      skipped: report.numPendingTests,
      report: report.testResults.flatMap(({ message }) => message || []).join('\n'),
    }),
  );

interface PlaywrightReport {
  stats: { expected: number; unexpected: number; flaky: number; skipped: number };
  errors: unknown[];
}

/** What users do, in a real browser. */
export const journeys = () =>
  runTests<PlaywrightReport>(
    'playwright',
    () => ['test', '--reporter=dot,json', `--workers=${workers}`],
    ({ stats, errors }, output) => ({
      passed: stats.expected,
      failed: stats.unexpected + stats.flaky + errors.length,
      skipped: stats.skipped,
      report: output,
    }),
  );
