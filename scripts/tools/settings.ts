import { accessSync, constants, mkdirSync } from 'node:fs';
import { createServer } from 'node:net';
import { resolve } from 'node:path';
import { root } from './programs';
import { Problem } from './steps';

/** Returns the folder where the demo stores its data. */
export const dataFolder = () => resolve(root, process.env.DATA || '.data');

const tryToListen = (port: number, host: string) =>
  new Promise<void>((listened, failed) => {
    const socket = createServer().once('error', failed);
    socket.listen(port, host, () => socket.close(() => listened()));
  });

/** Reads PORT, HOST and DATA, and checks them before any slow work begins. */
export const readSettings = async () => {
  const data = dataFolder();
  try {
    mkdirSync(data, { recursive: true });
    accessSync(data, constants.W_OK);
  } catch (error) {
    throw new Problem(`The folder that DATA names cannot be used: ${(error as Error).message}`);
  }
  const port = Number(process.env.PORT || 8080);
  const host = process.env.HOST || undefined;
  if (!Number.isInteger(port) || port < 1 || port > 65535) {
    throw new Problem(`PORT has to be a number from 1 to 65535, not "${process.env.PORT}".`);
  }
  await tryToListen(port, host ?? '127.0.0.1').catch(({ code, message }: NodeJS.ErrnoException) => {
    if (code === 'EADDRINUSE') throw new Problem(`Port ${port} is in use. Choose another: PORT=${port + 10}`);
    throw new Problem(`The server cannot use this PORT and HOST: ${message}`);
  });
  return { port, host, data };
};
