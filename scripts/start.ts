import { browserVersion, publish } from './tools/build';
import { announce, needNoneRunning } from './tools/running';
import { needPort } from './tools/server';

/** Serves the app and its cloud on one port. */
export default async () => {
  const port = Number(process.env.PORT ?? 8080);
  await needNoneRunning();
  await needPort(port);
  publish(await browserVersion());
  const address = `http://localhost:${port}`;
  announce({ app: address, cloud: address, fastRefresh: false });
  await import('../backend/main');
};
