import type { Stored } from './database';

/** Without its undefined fields, which the SDK refuses. */
export const defined = (values: Readonly<Stored>): Stored =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => value !== undefined));
