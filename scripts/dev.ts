import { features } from '../backend/company';
import { createServer } from '../backend/server';
import { drawArt } from './tools/build';
import { launch, tool } from './tools/programs';
import { printWelcome, registerServer, startUnlessRunning } from './tools/running';
import { readSettings } from './tools/settings';

/** Milliseconds. If Metro has run for longer, it crashed, and did not fail to start. */
const SETTLED = 10_000;

const start = async () => {
  const { port, host, data } = await readSettings();
  await drawArt();
  const cloud = await createServer({ features, data, keep: ['demo'], port: 0, host });
  const app = `http://localhost:${port}`;
  registerServer({ app, cloud: cloud.address, fastRefresh: true });
  printWelcome(app, cloud.address);

  // In CI mode Metro does not watch for changes.
  const { CI: _, ...env } = process.env;
  // Metro serves the source code, so other machines can connect only if HOST is set.
  const reach = host ? [] : ['--localhost'];
  const serve = () => {
    const started = Date.now();
    const metro = launch(tool('expo'), ['start', '--port', String(port), ...reach], {
      env: { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...env, EXPO_PUBLIC_LOCAL_CLOUD: cloud.address },
      stdio: 'inherit',
    });
    metro.on('exit', (code) => {
      // Importing a file that does not exist yet can crash Metro.
      if (code && Date.now() - started > SETTLED) serve();
      else process.exit(code ?? 0);
    });
  };
  serve();
};

/** Like `npm start`, but with fast refresh. PORT, HOST and DATA work here too. */
export default () => startUnlessRunning(start);
