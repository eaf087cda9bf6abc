import { rules } from '../../../database.rules.json';
import type { TreeQuery } from '../../data/treeQuery';
import { reportMissingIndex } from '../missingIndexes';
import { childRules, type Rules } from './rules';

/** What a real project says to a query that sorts by something its rules do not name; nothing where they do. */
export function missingIndexMessage(path: string[], { i: index = '.priority' }: TreeQuery = {}): string | undefined {
  const named = path.reduce<Rules | undefined>(childRules, rules)?.['.indexOn'] ?? [];
  if (['.key', '.priority', ...named].includes(index)) return undefined;
  const line = `Index not defined, add ".indexOn": "${index}", for path "/${path.join('/')}", to the rules`;
  reportMissingIndex(`${line} in database.rules.json, and start again`);
  return line;
}
