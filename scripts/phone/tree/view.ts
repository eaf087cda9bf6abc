export type Color = number | string;
export type Length = number | string;

/** Native props of a view. Only those that this code reads are typed. */
export interface Props {
  readonly [name: string]: unknown;
  readonly opacity?: number;
  readonly zIndex?: number;
  readonly display?: string;
  readonly overflow?: string;
  readonly position?: string;
  readonly transform?: readonly Record<string, never>[];
  readonly transformOrigin?: readonly Length[];
  readonly pointerEvents?: 'auto' | 'none' | 'box-none' | 'box-only';
  readonly backgroundColor?: Color;
  readonly text?: string;
  readonly stackPresentation?: string;
  readonly value?: string;
  readonly defaultValue?: string;
  readonly placeholder?: string;
  readonly role?: string;
  readonly accessibilityRole?: string;
  readonly accessibilityLabel?: string;
  readonly 'aria-label'?: string;
}

/** A view as React commits it. */
export interface View {
  /** React's id of the view, which all its clones share. */
  readonly tag: number;
  /** Name of the native component, such as "RCTView". */
  readonly name: string;
  readonly props: Props;
  readonly children: readonly View[];
}

type Named = Pick<View, 'name'>;

export const isText = ({ name }: Named) => name === 'RCTText' || name === 'Paragraph';
export const isField = ({ name }: Named) => name.includes('TextInput');
export const isScrollView = ({ name }: Named) => name.endsWith('ScrollView');
export const isSwitch = ({ name }: Named) => name.endsWith('Switch');
export const isStack = ({ name }: Named) => name.endsWith('ScreenStack');
export const isScene = ({ name }: Named) => name.endsWith('Screen');
/** Parts of a text are no native views. */
export const isTextPart = ({ name }: Named) => name.endsWith('RawText') || name.endsWith('VirtualText');
/** Covers the window like a dialog, but UIKit does not present it as one. */
export const isOverlay = ({ name }: Named) => name === 'RNSFullWindowOverlay';
export const isModal = (view: Named) => view.name.endsWith('ModalHostView') || isOverlay(view);

/** Hidden from screen readers with all its children, because a dialog of the app covers it, for example. */
export const isHiddenFromScreenReaders = ({ props }: View) =>
  props.accessibilityElementsHidden === true || props.importantForAccessibility === 'no-hide-descendants';

/** Whether a view clips its children. */
export const clips = (view: View) => isScrollView(view) || (view.props.overflow ?? 'visible') !== 'visible';

export const textContent = (view: View): string =>
  view.name.endsWith('RawText') ? (view.props.text ?? '') : view.children.map(textContent).join('');

const handlers = /^on(Pointer|Click|Touch|MoveShouldSet|StartShouldSet|Responder)/;

/** Fully transparent colours count as none, as in React Native. */
const isColor = (color: unknown) => (typeof color === 'number' ? color >>> 24 > 0 : Boolean(color));

/**
 * Whether a view becomes a native view that contains its children. React Native flattens views that only do layout:
 * their children move up to the next ancestor, where their `zIndex` competes with that of more views than in a browser.
 * Follows `ViewShadowNode.cpp` in React Native.
 */
export function formsStackingContext({ name, props }: View, parent: View | undefined, isAndroid: boolean): boolean {
  if ((name !== 'RCTView' && name !== 'View') || parent?.props.collapsableChildren === false) return true;
  const { pointerEvents, importantForAccessibility: heard = 'auto', overflow = 'visible' } = props;
  return Boolean(
    props.collapsable === false ||
      pointerEvents === 'box-only' ||
      pointerEvents === 'none' ||
      (props.opacity ?? 1) !== 1 ||
      props.transform?.length ||
      (props.zIndex != null && props.position !== 'static') ||
      props.display === 'none' ||
      (overflow && overflow !== 'visible') ||
      (heard && heard !== 'auto') ||
      props.nativeID ||
      props.accessible ||
      props.accessibilityElementsHidden ||
      props.accessibilityViewIsModal ||
      props.removeClippedSubviews ||
      props.filter ||
      props.mixBlendMode ||
      props.isolation === 'isolate' ||
      isColor(props.shadowColor) ||
      (isAndroid && props.elevation) ||
      Object.keys(props).some((key) => props[key] && handlers.test(key)),
  );
}

/**
 * Whether a flattened view still exists as a native view, beside its children, and can be touched. Follows
 * `ViewShadowNode.cpp` too.
 */
export const formsView = (props: Props, isAndroid: boolean): boolean =>
  Boolean(
    isColor(props.backgroundColor) ||
      props.testID ||
      (props.boxShadow as unknown[] | undefined)?.length ||
      props.outlineWidth ||
      (isAndroid && (props.focusable || props.needsOffscreenAlphaCompositing)) ||
      Object.keys(props).some((key) => /^border.*Width$/.test(key) && props[key] != null),
  );
