import type { ShadowNode, Tree } from './Tree';
import type { Props, View } from './view';

type Measured = (x: number, y: number, width: number, height: number, pageX: number, pageY: number) => void;
type Placed = (x: number, y: number, width: number, height: number) => void;

type Args = readonly (string | number | boolean | null)[];

interface Callbacks {
  /** The app tells a view to do something, such as to scroll. */
  onCommand(view: View, command: string, args: Args): void;
  /** A view keeps the finger for itself, and perhaps from the lists around it. */
  onResponder(blocksScrolling: boolean): void;
  onCommit(): void;
}

/** What the app asks of the phone's screen, by the names that React Native's own JavaScript uses. */
export function createRenderer(tree: Tree, { onCommand, onResponder, onCommit }: Callbacks) {
  const ownBoxOf = (view: View) => tree.window.boxOf(view) ?? { x: 0, y: 0, width: 0, height: 0 };

  const measuring = {
    measure: (view: View, tell: Measured) => {
      const [own, place] = [ownBoxOf(view), tree.placeOf(view)];
      tell(own.x, own.y, place.width, place.height, place.x, place.y);
    },
    measureInWindow: (view: View, tell: Placed) => {
      const { x, y, width, height } = tree.placeOf(view);
      tell(x, y, width, height);
    },
    measureLayout: (view: View, relative: View, _failed: unknown, tell: Placed) => {
      const { x, y, width, height } = tree.placeOf(view);
      const path = tree.pathOf(view);
      const end = path.findIndex(({ tag }) => tag === relative.tag);
      if (end < 0) {
        const from = tree.placeOf(relative);
        return tell(x - from.x, y - from.y, width, height);
      }
      // Neither scrolling nor transforms count, as in React Native's `DOM.cpp`.
      const boxes = path.slice(0, end).map(ownBoxOf);
      const sum = (side: 'x' | 'y') => boxes.reduce((all, box) => all + box[side], 0);
      return tell(sum('x'), sum('y'), width, height);
    },
    setNativeProps: (view: View, props: Props) => {
      tree.setNativeProps(view, props);
      onCommit();
    },
  };

  const renderer = {
    ...measuring,
    createNode: (tag: number, name: string, _root: number, props: Props, handle: unknown) =>
      tree.create(tag, name, props, handle),
    cloneNode: (view: ShadowNode) => tree.clone(view, view.children),
    // The children follow one by one.
    cloneNodeWithNewChildren: (view: ShadowNode) => tree.clone(view, []),
    cloneNodeWithNewProps: (view: ShadowNode, props: Props) => tree.clone(view, view.children, props),
    cloneNodeWithNewChildrenAndProps: (view: ShadowNode, props: Props) => tree.clone(view, [], props),
    createChildSet: () => [],
    appendChild: (parent: ShadowNode, child: ShadowNode) => {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (set: ShadowNode[], child: ShadowNode) => void set.push(child),
    completeRoot: (_root: number, set: ShadowNode[]) => {
      tree.show(set);
      onCommit();
    },
    registerEventHandler: (handler: Tree['handler']) => {
      tree.handler = handler;
    },
    setIsJSResponder: (_view: View, isResponder: boolean, blocksScrolling: boolean) =>
      onResponder(isResponder && blocksScrolling),
    dispatchCommand: (view: View, command: string, args: Args = []) => onCommand(tree.latest(view), command, args),
    unstable_DefaultEventPriority: 16,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 4,
    unstable_IdleEventPriority: 1 << 30,
    unstable_getCurrentEventPriority: () => tree.priority,
  };

  /** What newer parts of React Native ask instead. */
  const dom = {
    ...measuring,
    linkRootNode: () => ({}),
    getBoundingClientRect: (view: View) => {
      const { x, y, width, height } = tree.placeOf(view);
      return [x, y, width, height];
    },
    getInnerSize: (view: View) => [tree.placeOf(view).width, tree.placeOf(view).height],
    getScrollPosition: (view: View) => [tree.window.offsetOf(view).x, tree.window.offsetOf(view).y],
    getParentNode: (view: View) => tree.parentOf(view)?.instanceHandle,
    getChildNodes: (view: ShadowNode) => tree.latest(view).children.map((child) => child.instanceHandle),
    isConnected: (view: View) => tree.has(view),
    getTagName: ({ name }: View) => `RN:${name}`,
    compareDocumentPosition: () => 0,
  };

  return { renderer, dom };
}
