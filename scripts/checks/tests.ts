import { existsSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { plainEnvironment } from '../tools/build';
import { lastLines, root, run, tool } from '../tools/programs';
import { failedCheck, type Result, workers } from './check';

/**
 * Returns the result of a test run. A missing report, a run without tests and an unexplained exit code count as
 * failures.
 */
export const verdict = (code: number, output: string, result: Result | null): Result => {
  const explained = result && (result.failed > 0 || (code === 0 && result.passed > 0));
  return explained
    ? result
    : { ...failedCheck(lastLines(output) || 'No test was found.'), passed: result?.passed ?? 0 };
};

const readReport = <Report>(file: string): Report | null =>
  existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : null;

/** Runs a test program and reads the report that it writes. */
const runTests = async <Report>(
  name: string,
  args: (file: string) => string[],
  read: (report: Report, output: string) => Result,
  kind = name,
): Promise<Result> => {
  const file = join(root, '.cache', `${kind}.json`);
  rmSync(file, { force: true });
  const env = { ...plainEnvironment(), PLAYWRIGHT_JSON_OUTPUT_FILE: file, FORCE_COLOR: '0' };
  const { code, output } = await run(tool(name), args(file), env);
  const report = readReport<Report>(file);
  return verdict(code, output, report && read(report, output));
};

interface JestReport {
  numPassedTests: number;
  numFailedTests: number;
  numPendingTests: number;
  numRuntimeErrorTestSuites: number;
  testResults: { message: string }[];
}

/** Runs the unit tests. */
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

/** Runs the end-to-end tests in a browser or on a simulated phone. */
export const journeys = (project: 'browser' | 'android' | 'ios', count = workers) =>
  runTests<PlaywrightReport>(
    'playwright',
    () => ['test', `--project=${project}`, '--reporter=dot,json', `--workers=${count}`],
    ({ stats, errors }, output) => ({
      passed: stats.expected + stats.flaky,
      failed: stats.unexpected + errors.length,
      skipped: stats.skipped,
      report: output,
      remark: stats.flaky ? `Passed only on retry, so there may be a race condition:\n${output}` : undefined,
    }),
    project,
  );
