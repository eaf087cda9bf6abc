import { addResults, check, checkProgram, formatCounts } from './checks/check';
import { firstDownload } from './checks/firstDownload';
import { importsRunOneWay } from './checks/imports';
import { nativeProjects } from './checks/nativeProjects';
import { phone } from './checks/phones';
import { journeys, unitTests } from './checks/tests';
import { browserVersion, drawArt, plainEnvironment } from './tools/build';
import { installChromium } from './tools/installChromium';
import { tool } from './tools/programs';

const code = ['src', 'backend', 'art', 'tests', 'scripts'];

const quickChecks = () => [
  checkProgram('Types', tool('tsc'), '--noEmit'),
  checkProgram('Lint', tool('oxlint'), '--type-aware', ...code),
  checkProgram('Formatting', tool('biome'), 'check'),
  check('Imports', importsRunOneWay),
];

const runQuick = async () => {
  // The code imports animations, which a new clone lacks.
  await drawArt();
  return Promise.all(quickChecks());
};

const runAll = async (withPhones: boolean) => {
  await installChromium();
  // If the build fails, the journeys report it.
  await browserVersion(plainEnvironment()).catch(() => {});
  const results = await Promise.all([
    ...quickChecks(),
    check('First download', firstDownload),
    check('Unit tests', unitTests),
    ...(withPhones ? [check('Native projects', nativeProjects), phone('android'), phone('ios')] : []),
  ]);
  // Journeys run in real time, so nothing else may slow down the machine.
  return [...results, await check('Browser journeys', () => journeys('browser'))];
};

/**
 * Runs every check. With `--phones` also those on simulated phones; with `--quick` only types, lint, formatting and
 * imports, which together take less than a minute.
 */
export default async (args: string[]) => {
  const results = await (args.includes('--quick') ? runQuick() : runAll(args.includes('--phones')));
  const total = addResults(results);
  // The quick checks are no tests: without a failure there is nothing to count.
  if (total.passed + total.failed > 0) console.log(`\n${formatCounts(total)}`);
  process.exit(total.failed ? 1 : 0);
};
