import { addResults, check, checkProgram, formatCounts } from './checks/check';
import { firstDownload } from './checks/firstDownload';
import { importsRunOneWay } from './checks/imports';
import { nativeProjects } from './checks/nativeProjects';
import { phone } from './checks/phones';
import { journeys, unitTests } from './checks/tests';
import { browserVersion, plainEnvironment } from './tools/build';
import { installChromium } from './tools/installChromium';
import { tool } from './tools/programs';

const code = ['src', 'backend', 'art', 'tests', 'scripts'];

/** Runs every check. With `--phones` also those on simulated phones. */
export default async (args: string[]) => {
  await installChromium();
  // If the build fails, the journeys report it.
  await browserVersion(plainEnvironment()).catch(() => {});
  const results = await Promise.all([
    checkProgram('Types', tool('tsc'), '--noEmit'),
    checkProgram('Lint', tool('oxlint'), '--type-aware', ...code),
    checkProgram('Formatting', tool('biome'), 'check'),
    check('Imports', importsRunOneWay),
    check('First download', firstDownload),
    check('Unit tests', unitTests),
    ...(args.includes('--phones') ? [check('Native projects', nativeProjects), phone('android'), phone('ios')] : []),
  ]);
  // Journeys run in real time, so nothing else may slow down the machine.
  results.push(await check('Browser journeys', () => journeys('browser')));
  const total = addResults(results);
  console.log(`\n${formatCounts(total)}`);
  process.exit(total.failed ? 1 : 0);
};
