import type { Body } from '../app/body';
import { isField, isText, type View, wordsIn } from '../tree/view';
import type { Keyboard } from '../views/Keyboard';

/** What somebody looks for: its words, or its role and name. */
export type Named = string | RegExp | { role: string; name?: string | RegExp };

/** The same, or whatever a function says. */
export type Wanted = Named | ((view: View) => boolean);

/** What can be touched: something to look for, or a view that was found before. */
export type Target = Wanted | View;

export const isView = (target: Target): target is View => typeof target === 'object' && 'tag' in target;

const labelOf = ({ props }: View): string => props.accessibilityLabel ?? props['aria-label'] ?? '';
export const roleOf = ({ props }: View): string => props.role ?? props.accessibilityRole ?? '';

export const describe = (target: Target): string => {
  if (isView(target)) return `${target.name} "${(labelOf(target) || wordsIn(target)).trim().slice(0, 40)}"`;
  return typeof target === 'object' && 'role' in target ? `the ${target.role} ${target.name ?? ''}` : String(target);
};

/** All that a view is called. */
const namesOf = (view: View, byContent: boolean): string[] =>
  [labelOf(view), isText(view) || byContent ? wordsIn(view) : '', isField(view) ? (view.props.placeholder ?? '') : '']
    .map((name) => name.trim())
    .filter(Boolean);

function matches(view: View, wanted: Wanted, isExact: boolean): boolean {
  if (typeof wanted === 'function') return wanted(view);
  const { role, name } = typeof wanted === 'object' && 'role' in wanted ? wanted : { role: undefined, name: wanted };
  if (role && roleOf(view) !== role) return false;
  if (name === undefined) return true;
  return namesOf(view, role !== undefined).some((found) => {
    if (name instanceof RegExp) return name.test(found);
    return isExact ? found === name : found.toLowerCase().includes(name.toLowerCase());
  });
}

/** All that can be seen and matches, the lowest first; what matches in full comes before all others. */
export function findAll({ tree }: Body, wanted: Wanted): View[] {
  const seen = tree.shown();
  const exact = seen.filter((view) => matches(view, wanted, true));
  return exact.length ? exact : seen.filter((view) => matches(view, wanted, false));
}

/** Every text that can be seen, and what stands in fields. */
export const textsIn = ({ tree }: Body, keyboard: Keyboard): string[] =>
  tree
    .shown()
    .filter((view) => isField(view) || (isText(view) && !tree.pathOf(view).slice(1).some(isText)))
    .map((view) => (isField(view) ? keyboard.textOf(view) : wordsIn(view)).trim())
    .filter(Boolean);
