import { features } from '../../backend/company';
import { createServer } from '../../backend/server';
import { browserVersion, plainEnvironment } from './build';
import { findRunning } from './running';

/** Serves the current build with a local cloud that stores nothing on disk. Returns the address. */
export const startOwnServer = async (port = 0): Promise<string> => {
  const app = await browserVersion(plainEnvironment());
  return (await createServer({ features, app, port })).address;
};

/** Returns the server in APP_URL, else a running `npm run dev`, else starts one. */
export const serverToLookAt = async (): Promise<{ app: string; cloud: string }> => {
  const { APP_URL, CLOUD_URL } = process.env;
  if (APP_URL) return { app: APP_URL, cloud: CLOUD_URL ?? APP_URL };
  const running = await findRunning();
  if (running?.fastRefresh) return running;
  const own = await startOwnServer();
  return { app: own, cloud: own };
};
