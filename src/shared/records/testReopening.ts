import type { sendLeftOver } from './postings';

/** The app was closed and opens again: only the device and the cloud remember what was on its way. */
export async function reopen(): Promise<void> {
  const device = jest.requireActual('#/shared/device/keys');
  const drafts = jest.requireActual('#/shared/writing/drafts');
  const cloud = jest.requireMock('#/shared/records/database');
  const app: { sendLeftOver?: typeof sendLeftOver } = {};
  jest.isolateModules(() => {
    jest.doMock('#/shared/device/keys', () => device);
    jest.doMock('#/shared/writing/drafts', () => drafts);
    jest.doMock('#/shared/records/database', () => cloud);
    Object.assign(app, require('./postings'));
  });
  await app.sendLeftOver?.();
  await quiet();
}

/** Ends when all that needs no line is done. */
export const quiet = (): Promise<void> => new Promise((resolve) => setTimeout(resolve, 50));
