import type { Box } from '../window/geometry';
import type { Window } from '../window/Window';
import { isModal, isOwnView, isStack, type Props, type View } from './view';

/** A view as React Native's renderer makes it: never changed by React, but copied. */
export interface MadeView extends View {
  props: Props;
  children: MadeView[];
  /** What React itself says, without what was changed past it. */
  readonly given: Props;
  /** By this React knows the view when an event comes. */
  readonly handle: unknown;
}

/** What the phone keeps for a view, however often React copies it. */
interface Kept {
  /** Set by the app past React. */
  direct: Record<string, unknown>;
  /** Made of it by an animation of the phone's own side. */
  animated: Props;
}

type Handler = (handle: unknown, type: string, payload: object) => void;

/** By this react-native-worklets knows what is not JavaScript's own. */
const native = { REANIMATED_MAGIC_KEY: true };

/** React's priorities of what an event leads to. */
const [URGENT, USUAL] = [1, 16];

/** The views that the app has handed to the phone. */
export class Tree {
  /** How often the app has drawn anew. */
  commits = 0;
  priority = USUAL;
  handler: Handler = () => {};

  private readonly kept = new Map<number, Kept>();
  private parents = new Map<View, MadeView | undefined>();
  private byTag = new Map<number, MadeView>();
  private roots: readonly MadeView[] = [];

  constructor(readonly window: Window) {}

  // --- What React does ---

  create(tag: number, name: string, given: Props, handle: unknown): MadeView {
    return this.dress({ tag, name, given: { ...given }, props: given, handle, children: [], ...native });
  }

  copy(view: MadeView, children: readonly MadeView[], changes: Props = {}): MadeView {
    const kept = this.kept.get(view.tag);
    // A newer value from React counts.
    if (kept) for (const name in changes) delete kept.direct[name];
    return this.dress({ ...view, given: { ...view.given, ...changes }, children: [...children] });
  }

  show(roots: readonly MadeView[]): void {
    this.commits++;
    this.roots = roots;
    this.parents = new Map();
    this.byTag = new Map();
    const add = (view: MadeView, parent?: MadeView) => {
      this.parents.set(view, parent);
      this.byTag.set(view.tag, view);
      for (const child of view.children) add(child, view);
    };
    for (const root of roots) add(root);
    this.window.show(roots);
  }

  // --- What changes a view past React ---

  private keptOf(tag: number): Kept {
    const kept = this.kept.get(tag) ?? { direct: {}, animated: {} };
    this.kept.set(tag, kept);
    return kept;
  }

  private dress(view: MadeView): MadeView {
    const kept = this.kept.get(view.tag);
    view.props = { ...view.given, ...kept?.direct, ...kept?.animated };
    return view;
  }

  private redress(tag: number): void {
    const view = this.byTag.get(tag);
    if (view) this.dress(view);
    this.window.changed();
  }

  setDirectly({ tag }: View, props: Props): void {
    Object.assign(this.keptOf(tag).direct, props);
    this.redress(tag);
  }

  animate(tag: number, props: Props): void {
    this.keptOf(tag).animated = props;
    this.redress(tag);
  }

  // --- Where a view is ---

  isEmpty(): boolean {
    return this.roots.length === 0;
  }

  all(): MadeView[] {
    return [...this.byTag.values()];
  }

  has({ tag }: Pick<View, 'tag'>): boolean {
    return this.byTag.has(tag);
  }

  withTag(tag: number): MadeView | undefined {
    return this.byTag.get(tag);
  }

  /** The view as it is now: an older copy may be at hand. */
  latest<One extends View>(view: One): One | MadeView {
    return this.byTag.get(view.tag) ?? view;
  }

  parentOf(view: View): MadeView | undefined {
    return this.parents.get(this.latest(view));
  }

  /** A view and all around it, the closest first. */
  pathOf(view: View): MadeView[] {
    const path: MadeView[] = [];
    for (let at = this.byTag.get(view.tag); at; at = this.parents.get(at)) path.push(at);
    return path;
  }

  /** What a view hangs in on the phone, by tags. */
  holdersOf(view: View): string {
    const path = this.pathOf(view);
    const holds = (at: View, index: number) => index > 0 && isOwnView(at, path[index + 1], this.window.isAndroid);
    return path
      .filter(holds)
      .map(({ tag }) => tag)
      .join();
  }

  isIn(part: View, whole: View): boolean {
    return this.pathOf(part).some(({ tag }) => tag === whole.tag);
  }

  /** Its place in the window. */
  placeOf(view: View): Box {
    return this.window.placeOf(view);
  }

  // --- What shows ---

  private isGone({ tag, props }: View): boolean {
    return props.display === 'none' || this.window.hidden.has(tag);
  }

  /** A scene is covered by the next one, unless one sees through that. */
  private isCovered(view: MadeView): boolean {
    const stack = this.parents.get(view);
    if (!stack || !isStack(stack)) return false;
    const above = stack.children.slice(stack.children.indexOf(view) + 1);
    return above.some(({ props }) => !/transparent/i.test(props.stackPresentation ?? ''));
  }

  /** Whether a view and all around it are there. A dialog shows over the window, even if its scene is covered. */
  isShown(view: View): boolean {
    let isInDialog = false;
    return (
      this.has(view) &&
      this.pathOf(view).every((at) => {
        isInDialog ||= isModal(at);
        return !this.isGone(at) && (isInDialog || !this.isCovered(at));
      })
    );
  }

  /** All that can be seen, from the bottom to the top. */
  shown(): MadeView[] {
    const found: MadeView[] = [];
    const look = (view: MadeView, isFaint: boolean, isBelow: boolean) => {
      if (this.isGone(view)) return;
      const faint = (isFaint && !isModal(view)) || view.props.opacity === 0;
      const below = !isModal(view) && (isBelow || this.isCovered(view));
      if (!faint && !below) found.push(view);
      for (const child of view.children) look(child, faint, below);
    };
    for (const root of this.roots) look(root, false, false);
    return found;
  }

  /** Sends the app an event of a view. Touches and keys are dealt with at once, everything else in its turn. */
  fire(view: View, type: string, payload: object, isUrgent: boolean): void {
    const target = this.latest(view) as MadeView;
    this.priority = isUrgent ? URGENT : USUAL;
    try {
      this.handler(target.handle, type, { target: view.tag, ...payload });
    } finally {
      this.priority = USUAL;
    }
  }
}
