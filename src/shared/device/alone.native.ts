import type { alone as web } from './alone';

/** A phone runs the app once. */
export const alone: typeof web = (_, work) => work();
