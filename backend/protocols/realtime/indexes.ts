import { rules } from '../../../database.indexes.json';
import type { TreeQuery } from '../../data/treeQuery';
import { noteMissing } from '../missingIndexes';

/** A part of the project's rules: `$name` stands for any key. */
interface Rules {
  [key: string]: Rules | string[] | undefined;
  '.indexOn'?: string[];
}

const below = (found: Rules | undefined, key: string): Rules | undefined => {
  const any = Object.keys(found ?? {}).find((name) => name.startsWith('$'));
  return (found?.[key] ?? found?.[any ?? '']) as Rules | undefined;
};

/** What a real project says to a query that sorts by something its rules do not name; nothing where they do. */
export function lacksIndex(path: string[], { i: index = '.priority' }: TreeQuery = {}): string | undefined {
  const named = path.reduce(below, rules as Rules)?.['.indexOn'] ?? [];
  if (['.key', '.priority', ...named].includes(index)) return undefined;
  const line = `Index not defined, add ".indexOn": "${index}", for path "/${path.join('/')}", to the rules`;
  noteMissing(`${line} in database.indexes.json, and start again`);
  return line;
}
