import type { ShadowNode, Tree } from './Tree';
import type { Props, View } from './view';

type Measured = (x: number, y: number, width: number, height: number, pageX: number, pageY: number) => void;
type Placed = (x: number, y: number, width: number, height: number) => void;

type Args = readonly (string | number | boolean | null)[];

interface Callbacks {
  /** The app calls a command of a view, such as `scrollTo`. */
  onCommand(view: View, command: string, args: Args): void;
  /** A view becomes the JS responder, and can block native scrolling. */
  onResponder(blocksScrolling: boolean): void;
  onCommit(): void;
}

/** Creates the native side of React Native's renderer: `nativeFabricUIManager` and `NativeDOM`. */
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
      // Ignores scrolling and transforms, as React Native's `DOM.cpp` does.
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
    // React then appends the new children one by one.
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

  /** React Native's `NativeDOM` module, which its DOM-like API uses. */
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
