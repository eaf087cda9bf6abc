import type { Fields } from './values';

export interface Doc {
  /** The full path, starting with "projects/". */
  name: string;
  fields: Fields;
  /** Version at its creation, see `version.ts`. */
  created: number;
  /** Version of the last change. */
  updated: number;
}
