export type Color = number | string;
export type Length = number | string;

/** What the app says about a view. Names that nothing here reads pass through. */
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

/** A view as the app hands it to the phone. */
export interface View {
  /** Stays the same through all changes of the view. */
  readonly tag: number;
  /** What the phone calls this kind of view. */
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
/** Parts of a text are no views of their own. */
export const isTextPart = ({ name }: Named) => name.endsWith('RawText') || name.endsWith('VirtualText');
/** Stands over the whole window, but the system does not present it as a page of its own. */
export const isOverlay = ({ name }: Named) => name === 'RNSFullWindowOverlay';
export const isModal = (view: Named) => view.name.endsWith('ModalHostView') || isOverlay(view);

/** Nobody is to meet it or what it holds: something else lies over it, such as a dialog of the app. */
export const isHiddenFromScreenReaders = ({ props }: View) =>
  props.accessibilityElementsHidden === true || props.importantForAccessibility === 'no-hide-descendants';

/** Cuts off what reaches out of it. */
export const clips = (view: View) => isScrollView(view) || (view.props.overflow ?? 'visible') !== 'visible';

export const textContent = (view: View): string =>
  view.name.endsWith('RawText') ? (view.props.text ?? '') : view.children.map(textContent).join('');

const handlers = /^on(Pointer|Click|Touch|MoveShouldSet|StartShouldSet|Responder)/;

/** What nobody would see is no colour to React Native. */
const isColor = (color: unknown) => (typeof color === 'number' ? color >>> 24 > 0 : Boolean(color));

/**
 * The phone leaves out views that only arrange others, and hangs their children higher up.
 * A `zIndex` therefore competes with that of aunts and cousins, other than in a browser.
 * As in `ViewShadowNode.cpp` of React Native.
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

/** A view that shows something is there for a finger too, even if its children hang beside it. */
export const formsView = (props: Props, isAndroid: boolean): boolean =>
  Boolean(
    isColor(props.backgroundColor) ||
      props.testID ||
      (props.boxShadow as unknown[] | undefined)?.length ||
      props.outlineWidth ||
      (isAndroid && (props.focusable || props.needsOffscreenAlphaCompositing)) ||
      Object.keys(props).some((key) => /^border.*Width$/.test(key) && props[key] != null),
  );
