import { Direction, MeasureMode } from 'yoga-layout/load';
import type { MeasureFunction, Node } from 'yoga-layout/load';

import { isLayoutProperty, setStyle } from '../test/yoga';

import type { Layer } from './layers';
import type { System } from './system';

export interface Props {
  readonly [name: string]: unknown;
  readonly accessibilityLabel?: string;
  readonly accessibilityRole?: string;
  readonly accessibilityState?: { readonly busy?: boolean; readonly disabled?: boolean };
  readonly edges?: Readonly<Record<string, string>>;
  readonly fontSize?: number;
  readonly horizontal?: boolean;
  readonly lineHeight?: number;
  readonly maximumNumberOfLines?: number;
  readonly numberOfLines?: number;
  readonly opacity?: number;
  readonly multiline?: boolean;
  readonly placeholder?: string;
  readonly testID?: string;
  readonly text?: string;
  readonly zIndex?: number;
}

/** React Native's description of a rendered element. It never changes, because each update creates a new description. */
export interface ShadowNode {
  readonly tag: number;
  readonly name: string;
  readonly rootTag: number;
  readonly props: Props;
  readonly instance: unknown;
  readonly children: ShadowNode[];
}

type Frame = readonly [x: number, y: number, width: number, height: number];
export type Place = readonly [x: number, y: number];

export const TEXT = /^RCT(Selectable)?Text$/;
export const INPUT = /TextInput/;
export const SCROLL = /^(RCTScrollView|AndroidHorizontalScrollView)$/;
export const SCREEN = /^RNS(Modal)?Screen$/;
export const MODAL = 'RCTModalHostView';

/** The width and height of native views that choose their own size. */
const SIZES: Readonly<Record<string, Place | undefined>> = {
  AndroidSwitch: [48, 27],
  Switch: [51, 31],
  RNDateTimePicker: [320, 216],
  AndroidProgressBar: [20, 20],
  ActivityIndicatorView: [20, 20],
};

export const rawText = ({ children, name, props }: ShadowNode): string =>
  name === 'RCTRawText' ? (props.text ?? '') : children.map(rawText).join('');
const fontSizeOf = ({ children, props }: ShadowNode): number | undefined =>
  props.fontSize ?? children.map(fontSizeOf).find(Boolean);

interface Measured {
  text: string;
  size: number;
  lineHeight?: number;
  limit?: number;
}

/**
 * Returns a function that estimates the size of a text. It assumes that each letter is about half as wide as the font size.
 * So all positions on the simulated screen are only approximate.
 */
const measured =
  ({ text, size, lineHeight, limit }: Measured): MeasureFunction =>
  (space, widthMode) => {
    const widths = text.split('\n').map((line) => line.length * size * 0.52);
    const rowsOf = (width: number) => (widthMode === MeasureMode.Undefined ? 1 : Math.max(1, Math.ceil(width / space - 0.001)));
    const rows = widths.reduce((sum, width) => sum + rowsOf(width), 0);
    const widest = Math.ceil(Math.max(...widths));
    const width = widthMode === MeasureMode.Exactly || (widthMode === MeasureMode.AtMost && widest > space) ? space : widest;
    return { width, height: Math.min(rows, limit || rows) * (lineHeight || Math.ceil(size * 1.25)) };
  };

/**
 * A view on the screen. When the app renders the view again, this object stays the same, and only its `node` is replaced.
 * React Native calls this a family of shadow nodes.
 */
export class Family {
  parent?: Family;
  children: Family[] = [];
  frame: Frame = [0, 0, 0, 0];
  scroll: Place = [0, 0];
  /** The time of the last scroll event, in milliseconds. */
  scrolledAt = 0;
  isPlaced = false;
  isRemoved = false;
  /** The text that the member has typed into this field. */
  typed?: string;
  /** The layer in which iOS shows this view. Only set for modals and transparent screens on iOS. */
  layer?: Layer;
  _style = '';
  _measures = '';

  constructor(
    public node: ShadowNode,
    readonly layout: Node,
    /** A node without any style. Copying its style to `layout` removes the old style before a new one is set. */
    readonly _plain: Node,
  ) {}

  get name(): string {
    return this.node.name;
  }

  setStyle(style: Props): void {
    const text = JSON.stringify(Object.entries(style).filter(([name]) => isLayoutProperty(name)));
    if (text === this._style) return;
    this._style = text;
    this.layout.copyStyle(this._plain);
    setStyle(this.layout, style);
  }

  setText(measurement: Measured): void {
    const text = JSON.stringify(measurement);
    if (text === this._measures) return;
    const isFirst = this._measures === '';
    this._measures = text;
    this.layout.setMeasureFunc(measured(measurement));
    if (!isFirst) this.layout.markDirty();
  }

  setChildren(children: Family[]): void {
    if (children.length === this.children.length && children.every((child, index) => child === this.children[index])) return;
    for (const child of this.children) if (child.parent === this) this.removeChild(child);
    children.forEach((child, index) => {
      child.parent?.removeChild(child);
      this.layout.insertChild(child.layout, index);
      child.parent = this;
    });
    this.children = children;
  }

  removeChild(child: Family): void {
    this.layout.removeChild(child.layout);
    this.children = this.children.filter((one) => one !== child);
    child.parent = undefined;
  }
}

const isBroken = (value: unknown): boolean =>
  typeof value === 'number'
    ? !Number.isFinite(value)
    : typeof value === 'object' && value !== null && Object.values(value).some(isBroken);

/** React Native's shadow tree, with the position of every view. */
export class Tree {
  readonly families = new Map<number, Family>();
  readonly _roots = new Map<number, ShadowNode>();
  /** How often the app has rendered something. Tests use it to wait until the screen stops changing. */
  commits = 0;
  _added: Family[] = [];
  _changed: [Family, Props][] = [];
  _moved: Family[] = [];
  _isStale = false;

  constructor(readonly _phone: System) {}

  /** Called after each commit. `Screen` overrides this method so that native views also send events such as "topLayout". */
  _mount(): void {
    this._layOut();
  }
  _removed(_family: Family): void {}

  // ---- Called by React Native's renderer

  commit(rootTag: number, children: ShadowNode[]): void {
    this.commits += 1;
    this._roots.set(rootTag, { ...this.rootOf(rootTag), children });
    this._isStale = true;
    this._phone.later(() => this._mount());
  }

  rootOf = (rootTag: number, instance?: unknown): ShadowNode =>
    this._roots.get(rootTag) ?? { tag: rootTag, name: 'RootView', rootTag, instance, props: {}, children: [] };

  familyOf(node: ShadowNode): Family | undefined {
    this._layOut();
    return this.families.get(node.tag);
  }

  frameOf = (node: ShadowNode): Frame => this.familyOf(node)?.frame ?? [0, 0, 0, 0];

  positionOf(node: ShadowNode): Place {
    const family = this.familyOf(node);
    return family ? this.position(family) : [0, 0];
  }

  // ---- Layout

  /** Applies what the app has rendered last, and calculates the position of every view. */
  _layOut(): void {
    if (!this._isStale) return;
    this._isStale = false;
    const { height, width } = this._phone.window;
    for (const node of this._roots.values()) {
      const removed = new Set<Family>();
      const root = this._addNode(node, removed);
      for (const family of removed) if (!family.parent) this._drop(family);
      root.layout.setWidth(width);
      root.layout.setHeight(height);
      root.layout.calculateLayout(width, height, Direction.LTR);
      this._place(root);
    }
  }

  _newFamily(node: ShadowNode): Family {
    const { newNode } = this._phone.options;
    const family = new Family(node, newNode(), (this._plain ??= newNode()));
    this.families.set(node.tag, family);
    this._added.push(family);
    return family;
  }
  _plain?: Node;

  _addNode(node: ShadowNode, removed: Set<Family>, parent?: ShadowNode): Family {
    const known = this.families.get(node.tag);
    if (known?.node === node) return known;
    const before = known?.node.props;
    const family = known ?? this._newFamily(node);
    family.node = node;
    this._validateProps(node, parent);
    const { children, name, props } = node;
    if (before !== props) {
      family.setStyle(this._styleOf(node));
      if (before) this._changed.push([family, before]);
    }
    if (TEXT.test(name)) {
      const validateWithin = (outer: ShadowNode) =>
        outer.children.forEach((inner) => {
          this._validateProps(inner, outer);
          validateWithin(inner);
        });
      validateWithin(node);
      const limit = props.numberOfLines ?? props.maximumNumberOfLines;
      family.setText({ text: rawText(node), size: fontSizeOf(node) ?? 14, lineHeight: props.lineHeight, limit });
    } else if (INPUT.test(name)) {
      const { fontSize: size = 14, lineHeight, multiline, numberOfLines } = props;
      family.setText({
        text: multiline ? (family.typed ?? props.text ?? '') : '',
        size,
        lineHeight,
        limit: multiline ? numberOfLines : 1,
      });
    } else {
      const taken = children.map((child) => this._addNode(child, removed, node));
      for (const child of family.children) if (!taken.includes(child)) removed.add(child);
      family.setChildren(taken);
    }
    return family;
  }

  /** Reports props that native views can't handle, or draw differently than intended. */
  _validateProps({ name, props }: ShadowNode, parent?: ShadowNode): void {
    const broken = Object.keys(props).filter((key) => isBroken(props[key]));
    if (broken.length > 0)
      this._phone.reportUnsupported(`${name} can't handle NaN or Infinity in these props: ${broken.join(', ')}`);
    if (name === 'RCTRawText' && parent && !/Text$/.test(parent.name)) {
      this._phone.reportUnsupported(`the text "${props.text}" must be inside a Text, but is in ${parent.name}`);
    }
    const { colors = [], locations = colors } = props as { colors?: unknown[]; locations?: unknown[] };
    // On Android, a gradient crashes the app if it has fewer than two colours, or not exactly one location for each colour.
    if (name.includes('LinearGradient') && (colors.length < 2 || locations?.length !== colors.length)) {
      this._phone.reportUnsupported(
        `a gradient with ${colors.length} colours and ${locations?.length} locations crashes the app`,
      );
    }
    if (props.fontStyle === 'italic' && props.fontFamily)
      this._phone.reportUnsupported(`${props.fontFamily} isn't shown in italics: use the function "italic"`);
    if ((props.nativeBackgroundAndroid || props.nativeForegroundAndroid) && Number(props.borderRadius) > 0) {
      this._phone.reportUnsupported(`the button "${props.accessibilityLabel}" has round corners, but a square ripple effect`);
    }
  }

  _styleOf({ name, props }: ShadowNode): Props {
    const { insets, window } = this._phone;
    const size = SIZES[name];
    if (size) return { width: size[0], height: size[1], ...props };
    if (name === MODAL) return { position: 'absolute', left: 0, top: 0, width: window.width, height: window.height };
    if (name === 'RNSScreenStackHeaderConfig') return { display: 'none' };
    if (SCREEN.test(name)) return { ...props, position: 'absolute', left: 0, top: 0, right: 0, bottom: 0 };
    if (SCROLL.test(name)) return { ...props, overflow: 'scroll', ...(name.startsWith('Android') && { flexDirection: 'row' }) };
    if (/^(RNC|RCT)SafeAreaView$/.test(name)) {
      const side = (edge: 'top' | 'bottom') => (props.edges?.[edge] === 'off' ? 0 : insets[edge]);
      return { ...props, paddingTop: side('top'), paddingBottom: side('bottom') };
    }
    return props;
  }

  _drop(family: Family): void {
    // React Native also removes children before their parent (see its file Differentiator.cpp).
    for (const child of family.children) {
      this._drop(child);
      family.layout.removeChild(child.layout);
    }
    this.families.delete(family.node.tag);
    this._removed(family);
    family.isRemoved = true;
    family.layout.free();
  }

  _place(family: Family): void {
    if (!family.layout.hasNewLayout()) return;
    family.layout.markLayoutSeen();
    const { left, top, width, height } = family.layout.getComputedLayout();
    const frame: Frame = [left, top, width, height];
    if (!family.isPlaced || frame.some((value, index) => value !== family.frame[index])) {
      Object.assign(family, { frame, isPlaced: true });
      this._moved.push(family);
    }
    for (const child of family.children) this._place(child);
  }

  /** Returns the view's position in its window. A modal has a window of its own. */
  position(family: Family): Place {
    if (family.name === MODAL) return [0, 0];
    let [x, y] = family.frame;
    for (let outer = family.parent; outer && outer.name !== MODAL; outer = outer.parent) {
      x += outer.frame[0] - outer.scroll[0];
      y += outer.frame[1] - outer.scroll[1];
    }
    return [x, y];
  }
}
