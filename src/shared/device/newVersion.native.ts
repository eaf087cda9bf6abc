import type { reloadIfUpdated as browsers } from './newVersion';

/** A phone has all files of the app. */
export const reloadIfUpdated: typeof browsers = () => Promise.resolve();
