import { features } from '../../backend/company';
import { createServer } from '../../backend/server';
import { browserVersion, plainEnvironment } from './build';
import { findRunning } from './running';

/** The app as it is now on a cloud of its own, which keeps nothing on disk. */
export const startOwnServer = async (port = 0): Promise<string> => {
  const app = await browserVersion(plainEnvironment());
  return (await createServer({ features, app, port })).address;
};

/** The server named in APP_URL, else one that always shows the newest sources, else one of the caller's own. */
export const serverToLookAt = async (): Promise<{ app: string; cloud: string }> => {
  const { APP_URL, CLOUD_URL } = process.env;
  if (APP_URL) return { app: APP_URL, cloud: CLOUD_URL ?? APP_URL };
  const running = await findRunning();
  if (running?.fastRefresh) return running;
  const own = await startOwnServer();
  return { app: own, cloud: own };
};
