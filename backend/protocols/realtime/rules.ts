import { rules as projectRules } from '../../../database.rules.json';
import { isBranch, type Node, nodeAt } from '../../data/tree';

type Rule = string | boolean;

/** A part of `database.rules.json`. The key `$name` matches any key. */
export interface Rules {
  '.read'?: Rule;
  '.write'?: Rule;
  '.validate'?: Rule;
  '.indexOn'?: string[];
  [key: string]: Rules | Rule | string[] | undefined;
}

interface Context {
  isSignedIn: boolean;
  /** The data at the rule's path after the write. */
  newData: Node;
}

/** Supported expressions. Rules can join them with `&&`. */
const expressions: Record<string, (context: Context) => boolean> = {
  true: () => true,
  false: () => false,
  'auth != null': ({ isSignedIn }) => isSignedIn,
  '!newData.exists()': ({ newData }) => newData === null,
};

const expressionsOf = (rule: Rule): string[] => String(rule).split(/\s*&&\s*/);

const holds = (rule: Rule | undefined, context: Context): boolean =>
  rule !== undefined && expressionsOf(rule).every((one) => expressions[one]?.(context));

/** Throws if the rules contain an unsupported expression: ignoring it would allow too much or too little. */
export function assertSupported(rules: Rules, path = ''): void {
  for (const [key, value] of Object.entries(rules)) {
    if (!key.startsWith('.')) assertSupported(value as Rules, `${path}/${key}`);
    else if (key !== '.indexOn') {
      const isKnown = ['.read', '.write', '.validate'].includes(key);
      if (!isKnown || !expressionsOf(value as Rule).every((one) => Object.hasOwn(expressions, one)))
        throw new Error(
          `database.rules.json: the local cloud cannot evaluate "${key}": ${JSON.stringify(value)} at ${path}`,
        );
    }
  }
}

const signedIn = 'auth != null';

/** The project's rules, plus paths that only the demo uses. */
const rules: Rules = {
  ...projectRules,
  push: { $user: { '.read': signedIn, '.write': signedIn } },
  ask_now: { $user: { $question: { '.write': signedIn } } },
};
assertSupported(rules);

export function childRules(parent: Rules | undefined, key: string): Rules | undefined {
  const wildcard = Object.keys(parent ?? {}).find((name) => name.startsWith('$'));
  return (parent?.[key] ?? parent?.[wildcard ?? '']) as Rules | undefined;
}

/** Returns the rules along a path, from the root down to the path itself. */
function rulesAlong(path: readonly string[]): Rules[] {
  const found: Rules[] = [rules];
  for (const key of path) {
    const next = childRules(found.at(-1), key);
    if (!next) break;
    found.push(next);
  }
  return found;
}

/** `.read` and `.write` also apply to everything below their path. */
export const allowsRead = (path: readonly string[], isSignedIn: boolean): boolean =>
  rulesAlong(path).some((one) => holds(one['.read'], { isSignedIn, newData: null }));

/** `root` is the whole database after the write. */
export function allowsWrite(path: string[], isSignedIn: boolean, root: Node): boolean {
  const along = rulesAlong(path).map((one, depth) => ({ one, newData: nodeAt(root, path.slice(0, depth)) }));
  return (
    along.some(({ one, newData }) => holds(one['.write'], { isSignedIn, newData })) &&
    along.every(({ one, newData }) => isValid(one, newData, isSignedIn)) &&
    isValidBelow(path.reduce<Rules | undefined>(childRules, rules), nodeAt(root, path), isSignedIn)
  );
}

/** `.validate` doesn't apply to deleted data. */
const isValid = ({ '.validate': rule }: Rules, newData: Node, isSignedIn: boolean): boolean =>
  rule === undefined || newData === null || holds(rule, { isSignedIn, newData });

function isValidBelow(parent: Rules | undefined, newData: Node, isSignedIn: boolean): boolean {
  if (!parent || !isBranch(newData)) return true;
  return Object.entries(newData).every(([key, child]) => {
    const own = childRules(parent, key);
    return !own || (isValid(own, child, isSignedIn) && isValidBelow(own, child, isSignedIn));
  });
}
