import { startOwnServer } from './tools/server';

/** Serves the app and a local cloud for browser tests on the given port. */
export default async ([port]: string[]) => {
  console.log(await startOwnServer(Number(port)));
};
