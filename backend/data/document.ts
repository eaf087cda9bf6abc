import type { Fields } from './values';

export interface Doc {
  name: string;
  fields: Fields;
  created: number;
  updated: number;
}
