import {
  Align,
  Display,
  Edge,
  Errata,
  FlexDirection,
  Gutter,
  Justify,
  loadYoga,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout/load';
import type { Node } from 'yoga-layout/load';

type Length = number | `${number}%`;
type Setter = (node: Node, value: never) => void;

/**
 * Returns the setter of a style property whose value is a word, such as "flex-start". Yoga writes the same value as
 * `FlexStart`.
 */
const wordSetter =
  <E extends object>(values: E, set: (node: Node, value: E[keyof E]) => void) =>
  (node: Node, word: string) => {
    const name = word.replace(/(^|-)(.)/g, (_all, _line, first: string) => first.toUpperCase());
    if (!(name in values)) throw new Error(`React Native doesn't support the style value "${word}"`);
    set(node, values[name as keyof E]);
  };

const SIDES = ['Left', 'Top', 'Right', 'Bottom', 'Start', 'End', 'Horizontal', 'Vertical'] as const;

/** Returns the setters of a property that exists for each side, for example `borderWidth` and `borderLeftWidth`. */
const forSides = (
  before: string,
  after: string,
  set: (node: Node, edge: Edge, value: never) => void,
): Record<string, Setter> => ({
  [before + after]: (node, value) => set(node, Edge.All, value),
  ...Object.fromEntries(
    SIDES.map((side): [string, Setter] => [before + side + after, (node, value) => set(node, Edge[side], value)]),
  ),
});

/**
 * The functions that set the style properties in Yoga, React Native's layout engine. Properties without an entry, such as
 * colours, don't affect the layout.
 */
const SETTERS: Readonly<Record<string, Setter>> = {
  width: (node, value: Length) => node.setWidth(value),
  height: (node, value: Length) => node.setHeight(value),
  minWidth: (node, value: Length) => node.setMinWidth(value),
  minHeight: (node, value: Length) => node.setMinHeight(value),
  maxWidth: (node, value: Length) => node.setMaxWidth(value),
  maxHeight: (node, value: Length) => node.setMaxHeight(value),
  aspectRatio: (node, value: number) => node.setAspectRatio(value),
  flex: (node, value: number) => node.setFlex(value),
  flexGrow: (node, value: number) => node.setFlexGrow(value),
  flexShrink: (node, value: number) => node.setFlexShrink(value),
  flexBasis: (node, value: Length) => node.setFlexBasis(value),
  flexDirection: wordSetter(FlexDirection, (node, value) => node.setFlexDirection(value)),
  flexWrap: wordSetter({ Nowrap: Wrap.NoWrap, Wrap: Wrap.Wrap }, (node, value) => node.setFlexWrap(value)),
  justifyContent: wordSetter(Justify, (node, value) => node.setJustifyContent(value)),
  alignItems: wordSetter(Align, (node, value) => node.setAlignItems(value)),
  alignSelf: wordSetter(Align, (node, value) => node.setAlignSelf(value)),
  alignContent: wordSetter(Align, (node, value) => node.setAlignContent(value)),
  display: wordSetter(Display, (node, value) => node.setDisplay(value)),
  position: wordSetter(PositionType, (node, value) => node.setPositionType(value)),
  overflow: wordSetter(Overflow, (node, value) => node.setOverflow(value)),
  gap: (node, value: Length) => node.setGap(Gutter.All, value),
  rowGap: (node, value: Length) => node.setGap(Gutter.Row, value),
  columnGap: (node, value: Length) => node.setGap(Gutter.Column, value),
  ...Object.fromEntries(
    (['left', 'top', 'right', 'bottom', 'start', 'end'] as const).map((side): [string, Setter] => {
      const edge = Edge[(side[0]!.toUpperCase() + side.slice(1)) as 'Left'];
      return [side, (node, value: Length) => node.setPosition(edge, value)];
    }),
  ),
  ...forSides('margin', '', (node, edge, value: Length) => node.setMargin(edge, value)),
  ...forSides('padding', '', (node, edge, value: Length) => node.setPadding(edge, value)),
  ...forSides('border', 'Width', (node, edge, value: number) => node.setBorder(edge, value)),
};

export const isLayoutProperty = (name: string): boolean => name in SETTERS;

export function setStyle(node: Node, style: Readonly<Record<string, unknown>>): void {
  for (const [name, value] of Object.entries(style)) {
    if (typeof value === 'number' || typeof value === 'string') SETTERS[name]?.(node, value as never);
  }
}

/**
 * Resolves with a function that creates Yoga nodes, with the same configuration as in React Native. This configuration keeps
 * some old bugs of Yoga, because existing layouts depend on them.
 */
export const layoutEngine: Promise<() => Node> = loadYoga().then((yoga) => {
  const config = yoga.Config.create();
  config.setUseWebDefaults(false);
  config.setErrata(Errata.All);
  config.setPointScaleFactor(3);
  return () => yoga.Node.create(config);
});
