import { Direction, MeasureMode, Overflow } from 'yoga-layout/load';
import type { MeasureFunction, Node } from 'yoga-layout/load';

import { layoutEngine, setStyle } from '../../test/yoga';

import type { Box, Style, TextSize, TreeNode } from './readTree';

/**
 * Gives every text the size that it has in the browser. `compareWithNativeLayout` is about layouts, so it shouldn't find
 * differences between fonts. As in the browser, a text that wraps takes the whole available width. On phones, it would only
 * be as wide as its longest line.
 */
const measureAsInBrowser =
  ({ longestLine, height }: TextSize): MeasureFunction =>
  (maxWidth, widthMode, maxHeight, heightMode) => ({
    width:
      widthMode === MeasureMode.Exactly || (widthMode === MeasureMode.AtMost && longestLine > maxWidth) ? maxWidth : longestLine,
    height: heightMode === MeasureMode.Exactly || (heightMode === MeasureMode.AtMost && height > maxHeight) ? maxHeight : height,
  });

const isScrollable = ({ overflowX, overflowY }: Style) =>
  [overflowX, overflowY].some((value) => value === 'auto' || value === 'scroll');

/**
 * Returns the position and size that React Native's layout engine gives to each view, in a window as large as the browser's.
 */
export async function layOut(tree: readonly TreeNode[]): Promise<Box[]> {
  const newNode = await layoutEngine;
  const parents: Node[] = [];
  const nodes = tree.map(({ depth, style, text }) => {
    const node = newNode();
    setStyle(node, style);
    if (isScrollable(style)) node.setOverflow(Overflow.Scroll);
    if (text) node.setMeasureFunc(measureAsInBrowser(text));
    const parent = parents[depth - 1];
    parent?.insertChild(node, parent.getChildCount());
    parents[depth] = node;
    return node;
  });
  const [root] = nodes;
  const [, , width, height] = tree[0]!.browserBox;
  root!.setWidth(width);
  root!.setHeight(height);
  root!.calculateLayout(width, height, Direction.LTR);
  const boxes = nodes.map((node): Box => {
    const box = node.getComputedLayout();
    return [box.left, box.top, box.width, box.height];
  });
  root!.freeRecursive();
  return boxes;
}
