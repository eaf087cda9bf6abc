import type { Box } from '../window/geometry';
import type { Window } from '../window/Window';
import { formsStackingContext, isModal, isStack, type Props, type View } from './view';

/** A view in React's shadow tree. React never changes it, but clones it. */
export interface ShadowNode extends View {
  props: Props;
  children: ShadowNode[];
  /** The props from React, without `Overrides`. */
  readonly reactProps: Props;
  /** React's `instanceHandle` of the view, to which events are dispatched. */
  readonly instanceHandle: unknown;
}

/** Props that were set outside of React. They survive when React clones the view. */
interface Overrides {
  /** Set with `setNativeProps`. */
  nativeProps: Record<string, unknown>;
  /** Set by a native animation. */
  animated: Props;
}

type Handler = (instanceHandle: unknown, type: string, payload: object) => void;

/** Marks views as native objects for react-native-worklets. */
const native = { REANIMATED_MAGIC_KEY: true };

/** React's priorities of discrete events, such as taps, and of all others. */
const [URGENT, USUAL] = [1, 16];

/** The committed tree of views. */
export class Tree {
  /** Number of React commits. */
  commits = 0;
  priority = USUAL;
  handler: Handler = () => {};

  private readonly overrides = new Map<number, Overrides>();
  private parents = new Map<View, ShadowNode | undefined>();
  private byTag = new Map<number, ShadowNode>();
  private roots: readonly ShadowNode[] = [];

  constructor(readonly window: Window) {}

  // --- Called by React's renderer ---

  create(tag: number, name: string, reactProps: Props, instanceHandle: unknown): ShadowNode {
    return this.applyOverrides({
      tag,
      name,
      reactProps: { ...reactProps },
      props: reactProps,
      instanceHandle,
      children: [],
      ...native,
    });
  }

  clone(view: ShadowNode, children: readonly ShadowNode[], changes: Props = {}): ShadowNode {
    const overrides = this.overrides.get(view.tag);
    // A newer value from React replaces one from `setNativeProps`.
    if (overrides) for (const name in changes) delete overrides.nativeProps[name];
    return this.applyOverrides({ ...view, reactProps: { ...view.reactProps, ...changes }, children: [...children] });
  }

  show(roots: readonly ShadowNode[]): void {
    this.commits++;
    this.roots = roots;
    this.parents = new Map();
    this.byTag = new Map();
    const add = (view: ShadowNode, parent?: ShadowNode) => {
      this.parents.set(view, parent);
      this.byTag.set(view.tag, view);
      for (const child of view.children) add(child, view);
    };
    for (const root of roots) add(root);
    this.window.show(roots);
  }

  // --- Changes outside of React ---

  private overridesOf(tag: number): Overrides {
    const overrides = this.overrides.get(tag) ?? { nativeProps: {}, animated: {} };
    this.overrides.set(tag, overrides);
    return overrides;
  }

  private applyOverrides(view: ShadowNode): ShadowNode {
    const overrides = this.overrides.get(view.tag);
    view.props = { ...view.reactProps, ...overrides?.nativeProps, ...overrides?.animated };
    return view;
  }

  private refresh(tag: number): void {
    const view = this.byTag.get(tag);
    if (view) this.applyOverrides(view);
    this.window.invalidate();
  }

  setNativeProps({ tag }: View, props: Props): void {
    Object.assign(this.overridesOf(tag).nativeProps, props);
    this.refresh(tag);
  }

  animate(tag: number, props: Props): void {
    this.overridesOf(tag).animated = props;
    this.refresh(tag);
  }

  // --- Lookups ---

  isEmpty(): boolean {
    return this.roots.length === 0;
  }

  all(): ShadowNode[] {
    return [...this.byTag.values()];
  }

  has({ tag }: Pick<View, 'tag'>): boolean {
    return this.byTag.has(tag);
  }

  withTag(tag: number): ShadowNode | undefined {
    return this.byTag.get(tag);
  }

  /** Returns the newest clone of a view. */
  latest<One extends View>(view: One): One | ShadowNode {
    return this.byTag.get(view.tag) ?? view;
  }

  parentOf(view: View): ShadowNode | undefined {
    return this.parents.get(this.latest(view));
  }

  /** Returns a view and its ancestors, innermost first. */
  pathOf(view: View): ShadowNode[] {
    const path: ShadowNode[] = [];
    for (let at = this.byTag.get(view.tag); at; at = this.parents.get(at)) path.push(at);
    return path;
  }

  /**
   * Returns the tags of the native views that contain a view. React Native creates none for views that only do layout.
   */
  nativeAncestorsOf(view: View): string {
    const path = this.pathOf(view);
    const holds = (at: View, index: number) =>
      index > 0 && formsStackingContext(at, path[index + 1], this.window.isAndroid);
    return path
      .filter(holds)
      .map(({ tag }) => tag)
      .join();
  }

  isIn(part: View, whole: View): boolean {
    return this.pathOf(part).some(({ tag }) => tag === whole.tag);
  }

  /** Position in the window. */
  placeOf(view: View): Box {
    return this.window.placeOf(view);
  }

  // --- Visibility ---

  private isHidden({ tag, props }: View): boolean {
    return props.display === 'none' || this.window.hidden.has(tag);
  }

  /** Whether the next scene covers this one. A transparent one does not. */
  private isCovered(view: ShadowNode): boolean {
    const stack = this.parents.get(view);
    if (!stack || !isStack(stack)) return false;
    const above = stack.children.slice(stack.children.indexOf(view) + 1);
    return above.some(({ props }) => !/transparent/i.test(props.stackPresentation ?? ''));
  }

  /** Whether a view and its ancestors are visible. A dialog is visible even if its scene is covered. */
  isShown(view: View): boolean {
    let isInDialog = false;
    return (
      this.has(view) &&
      this.pathOf(view).every((at) => {
        isInDialog ||= isModal(at);
        return !this.isHidden(at) && (isInDialog || !this.isCovered(at));
      })
    );
  }

  /** Returns all visible views, bottommost first. */
  shown(): ShadowNode[] {
    const found: ShadowNode[] = [];
    const look = (view: ShadowNode, isFaint: boolean, isBelow: boolean) => {
      if (this.isHidden(view)) return;
      const faint = (isFaint && !isModal(view)) || view.props.opacity === 0;
      const below = !isModal(view) && (isBelow || this.isCovered(view));
      if (!faint && !below) found.push(view);
      for (const child of view.children) look(child, faint, below);
    };
    for (const root of this.roots) look(root, false, false);
    return found;
  }

  /** Dispatches an event to React. Touches and key presses are urgent: React handles them synchronously. */
  fire(view: View, type: string, payload: object, isUrgent: boolean): void {
    const target = this.latest(view) as ShadowNode;
    this.priority = isUrgent ? URGENT : USUAL;
    try {
      this.handler(target.instanceHandle, type, { target: view.tag, ...payload });
    } finally {
      this.priority = USUAL;
    }
  }
}
