import {
  Align,
  BoxSizing,
  type Config,
  Display,
  Edge,
  Errata,
  FlexDirection,
  Gutter,
  Justify,
  loadYoga,
  type Node,
  Overflow,
  PositionType,
  Wrap,
  type Yoga,
} from 'yoga-layout/load';
import type { Length, Props } from '../tree/view';

let yoga: Promise<Yoga> | undefined;

/**
 * Loads Yoga, React Native's layout engine, with the same errata as on phones. Returns a function that creates nodes.
 */
export async function startYoga(scale: number): Promise<() => Node> {
  const engine = await (yoga ??= loadYoga());
  const config: Config = engine.Config.create();
  config.setErrata(Errata.All);
  config.setPointScaleFactor(scale);
  return () => engine.Node.create(config);
}

// Not typed, because React Native's own types have checked the styles.
type Setter = (node: Node, value: never) => void;

type Edged = 'setMargin' | 'setPadding' | 'setBorder' | 'setPosition';

const edge =
  (setter: Edged, side: Edge): Setter =>
  (node, value) =>
    node[setter](side, value);
const gap =
  (side: Gutter): Setter =>
  (node, value) =>
    void node.setGap(side, value);

/** Creates a setter that translates values such as "flex-start" to Yoga's enums. */
const word = <Name extends number>(names: Record<string, Name | string>, set: (node: Node, name: Name) => void) => {
  const known = new Map<string, Name>();
  for (const [name, value] of Object.entries(names)) {
    if (typeof value === 'number') known.set(name.replace(/\B[A-Z]/g, '-$&').toLowerCase(), value);
  }
  const others: Record<string, string> = { nowrap: 'no-wrap', start: 'flex-start', end: 'flex-end' };
  return (node: Node, value: string) => {
    const name = known.get(value) ?? known.get(others[value] ?? '');
    if (name !== undefined) set(node, name);
  };
};

const setters: Record<string, Setter> = {
  width: (node, value) => node.setWidth(value),
  height: (node, value) => node.setHeight(value),
  minWidth: (node, value) => node.setMinWidth(value),
  minHeight: (node, value) => node.setMinHeight(value),
  maxWidth: (node, value) => node.setMaxWidth(value),
  maxHeight: (node, value) => node.setMaxHeight(value),
  flex: (node, value) => node.setFlex(value),
  flexGrow: (node, value) => node.setFlexGrow(value),
  flexShrink: (node, value) => node.setFlexShrink(value),
  flexBasis: (node, value) => node.setFlexBasis(value),
  aspectRatio: (node, value: Length) => {
    const [wide, high = 1] = String(value).split('/').map(Number);
    node.setAspectRatio((wide ?? 0) / high || undefined);
  },
  gap: gap(Gutter.All),
  rowGap: gap(Gutter.Row),
  columnGap: gap(Gutter.Column),
  alignItems: word(Align, (node, name) => node.setAlignItems(name)),
  alignSelf: word(Align, (node, name) => node.setAlignSelf(name)),
  alignContent: word(Align, (node, name) => node.setAlignContent(name)),
  justifyContent: word(Justify, (node, name) => node.setJustifyContent(name)),
  flexDirection: word(FlexDirection, (node, name) => node.setFlexDirection(name)),
  flexWrap: word(Wrap, (node, name) => node.setFlexWrap(name)),
  position: word(PositionType, (node, name) => node.setPositionType(name)),
  display: word(Display, (node, name) => node.setDisplay(name)),
  overflow: word(Overflow, (node, name) => node.setOverflow(name)),
  boxSizing: word(BoxSizing, (node, name) => node.setBoxSizing(name)),
  transform: (node, value: unknown[]) => value.length > 0 && node.setAlwaysFormsContainingBlock(true),
  inset: edge('setPosition', Edge.All),
};

const sides = {
  '': Edge.All,
  Horizontal: Edge.Horizontal,
  Vertical: Edge.Vertical,
  Left: Edge.Left,
  Top: Edge.Top,
  Right: Edge.Right,
  Bottom: Edge.Bottom,
  Start: Edge.Start,
  End: Edge.End,
  Inline: Edge.Horizontal,
  InlineStart: Edge.Start,
  InlineEnd: Edge.End,
  Block: Edge.Vertical,
  BlockStart: Edge.Top,
  BlockEnd: Edge.Bottom,
};
for (const [name, side] of Object.entries(sides)) {
  setters[`margin${name}`] = edge('setMargin', side);
  setters[`padding${name}`] = edge('setPadding', side);
  setters[`border${name}Width`] = edge('setBorder', side);
  setters[`inset${name}`] = edge('setPosition', side);
}
for (const name of ['Left', 'Top', 'Right', 'Bottom', 'Start', 'End'] as const) {
  setters[name.toLowerCase()] = edge('setPosition', sides[name]);
}

export function setLayout(node: Node, props: Props): void {
  for (const key in props) if (props[key] != null) setters[key]?.(node, props[key] as never);
}

export type Side = 'Top' | 'Right' | 'Bottom' | 'Left';
export const allSides: readonly Side[] = ['Top', 'Right', 'Bottom', 'Left'];

/** Returns a prop for one side, such as `paddingTop`. The most specific one wins. */
export function sideOf(props: Props, name: string, side: Side, unit = ''): Length | undefined {
  const across = side === 'Top' || side === 'Bottom' ? 'Vertical' : 'Horizontal';
  return (props[name + side + unit] ?? props[name + across + unit] ?? props[name + unit]) as Length | undefined;
}

/** Padding of text fields in Android's theme, for the sides without a padding of their own. */
export const themePadding: Record<Side, number> = { Top: 10, Right: 4, Bottom: 11, Left: 4 };

export function setThemePadding(node: Node, props: Props): void {
  for (const side of allSides) {
    if (sideOf(props, 'padding', side) == null) node.setPadding(sides[side], themePadding[side]);
  }
}
