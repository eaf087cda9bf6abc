import { browserVersion, publish } from './tools/build';
import { announce, startAlone } from './tools/running';
import { needPort } from './tools/server';

/** Serves the app and its cloud on one port. */
export default () =>
  startAlone(async () => {
    const port = Number(process.env.PORT ?? 8080);
    await needPort(port);
    publish(await browserVersion());
    const address = `http://localhost:${port}`;
    announce({ app: address, cloud: address, fastRefresh: false });
    const { started } = await import('../backend/main');
    await started;
  });
