import { rules } from '../../../database.rules.json';
import type { TreeQuery } from '../../data/treeQuery';
import { reportRejection } from '../rejections';
import { childRules, type Rules } from './rules';

/**
 * Returns the error that a real project sends if the rules contain no `.indexOn` for the query's sort field, or
 * undefined if they do.
 */
export function missingIndexMessage(path: string[], { i: index = '.priority' }: TreeQuery = {}): string | undefined {
  const named = path.reduce<Rules | undefined>(childRules, rules)?.['.indexOn'] ?? [];
  if (['.key', '.priority', ...named].includes(index)) return undefined;
  const message = `Index not defined, add ".indexOn": "${index}", for path "/${path.join('/')}", to the rules`;
  reportRejection(`${message} in database.rules.json, and restart the server`);
  return message;
}
