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

/** Runs every check. With `--phones` also those of the app on phones. */
export default async (args: string[]) => {
  await installChromium();
  // A version that does not build fails the journeys, which then say why.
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
  // They go by the clock, as people do: nothing else may take the machine from them.
  results.push(await check('Browser journeys', () => journeys('browser')));
  const total = addResults(results);
  console.log(`\n${formatCounts(total)}`);
  process.exit(total.failed ? 1 : 0);
};
