import type { PhoneContext } from '../app/context';
import { isField, isText, textContent, type View } from '../tree/view';
import type { Keyboard } from '../views/Keyboard';

/** The text or label of a view, or its accessibility role and name. */
export type Query = string | RegExp | { role: string; name?: string | RegExp };

/** A query, or a function that returns true for the wanted views. */
export type Matcher = Query | ((view: View) => boolean);

/** What to tap: a matcher, or a view that was found before. */
export type Target = Matcher | View;

export const isView = (target: Target): target is View => typeof target === 'object' && 'tag' in target;

const labelOf = ({ props }: View): string => props.accessibilityLabel ?? props['aria-label'] ?? '';
export const roleOf = ({ props }: View): string => props.role ?? props.accessibilityRole ?? '';

export const describe = (target: Target): string => {
  if (isView(target)) return `${target.name} "${(labelOf(target) || textContent(target)).trim().slice(0, 40)}"`;
  return typeof target === 'object' && 'role' in target ? `the ${target.role} ${target.name ?? ''}` : String(target);
};

/** Returns the label, text and placeholder of a view. */
const namesOf = (view: View, byContent: boolean): string[] =>
  [
    labelOf(view),
    isText(view) || byContent ? textContent(view) : '',
    isField(view) ? (view.props.placeholder ?? '') : '',
  ]
    .map((name) => name.trim())
    .filter(Boolean);

function matches(view: View, matcher: Matcher, isExact: boolean): boolean {
  if (typeof matcher === 'function') return matcher(view);
  const { role, name } =
    typeof matcher === 'object' && 'role' in matcher ? matcher : { role: undefined, name: matcher };
  if (role && roleOf(view) !== role) return false;
  if (name === undefined) return true;
  return namesOf(view, role !== undefined).some((found) => {
    if (name instanceof RegExp) return name.test(found);
    return isExact ? found === name : found.toLowerCase().includes(name.toLowerCase());
  });
}

/** Returns the visible views that match, bottommost first. Partial matches count only if there is no exact one. */
export function findAll({ tree }: PhoneContext, matcher: Matcher): View[] {
  const seen = tree.shown();
  const exact = seen.filter((view) => matches(view, matcher, true));
  return exact.length ? exact : seen.filter((view) => matches(view, matcher, false));
}

/** Returns all visible texts, and the contents of text fields. */
export const visibleTexts = ({ tree }: PhoneContext, keyboard: Keyboard): string[] =>
  tree
    .shown()
    .filter((view) => isField(view) || (isText(view) && !tree.pathOf(view).slice(1).some(isText)))
    .map((view) => (isField(view) ? keyboard.textOf(view) : textContent(view)).trim())
    .filter(Boolean);
