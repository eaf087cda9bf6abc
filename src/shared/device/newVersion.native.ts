import type { reloadIfUpdated as browsers } from './newVersion';

/** An installed app has all its files. */
export const reloadIfUpdated: typeof browsers = () => Promise.resolve(false);
