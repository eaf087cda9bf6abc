import { resolve } from 'node:path';
import { features } from './company';
import { report } from './report';
import { createServer } from './server';

const root = resolve(__dirname, '..');

const CAUSES: Record<string, string> = {
  EADDRINUSE: 'The port is in use. Stop what runs there, or choose another: PORT=8090',
  EADDRNOTAVAIL: 'This machine does not have the address named in HOST.',
  EACCES: 'No right to use the port or to write into the data folder.',
  EROFS: 'The data folder cannot be written to.',
  ENOTDIR: 'The data folder cannot be made: there is a file of that name.',
  EEXIST: 'The data folder cannot be made: there is a file of that name.',
  ENOSPC: 'The disk is full.',
};

async function main(): Promise<void> {
  const server = await createServer({
    features,
    app: resolve(root, 'dist'),
    data: resolve(root, process.env.DATA ?? '.data'),
    keep: ['demo'],
    port: Number(process.env.PORT ?? 8080),
    host: process.env.HOST,
  });
  console.log(`
  Brevola     ${server.address}
  Sign in as  employee@demo.test, newcomer@demo.test, manager@demo.test,
              admin@demo.test, thai@demo.test or sso@demo.test
  Mail        ${server.address}/mail
`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.once(signal, () => void server.close().then(() => process.exit(0)));
  }
}

// A slip in one reaction must not take the cloud away from everybody.
for (const slip of ['unhandledRejection', 'uncaughtException']) {
  process.on(slip, (error) => report('Something in the background', error));
}

/** Whoever imports this file starts the server, and can wait for it. */
export const started = main().catch((error: NodeJS.ErrnoException) => {
  const cause = CAUSES[error.code ?? ''];
  console.error(cause ?? error);
  process.exit(1);
});
