import { Direction, MeasureMode, Overflow } from 'yoga-layout/load';
import type { MeasureFunction, Node } from 'yoga-layout/load';

import { layoutEngine, setStyle } from '../../test/yoga';
import type { Box, Measured, Style, TreeNode } from './readTree';

/**
 * Each system measures letters in its own way, and only the layout is to be compared: with the same room a text is as wide
 * here as in the browser, and always as high. A broken one takes all its room there, on phones only that of its longest line.
 */
const measured =
  ({ longest, height: shown }: Measured): MeasureFunction =>
  (room, widthMode, limit, heightMode) => ({
    width: widthMode === MeasureMode.Exactly || (widthMode === MeasureMode.AtMost && longest > room) ? room : longest,
    height: heightMode === MeasureMode.Exactly || (heightMode === MeasureMode.AtMost && shown > limit) ? limit : shown,
  });

const scrolls = ({ overflowX, overflowY }: Style) => [overflowX, overflowY].some((value) => value === 'auto' || value === 'scroll');

/** Where React Native's layout engine puts each view on a phone whose window is as large as the browser's. */
export async function layOut(tree: readonly TreeNode[]): Promise<Box[]> {
  const newNode = await layoutEngine;
  const parents: Node[] = [];
  const nodes = tree.map(({ depth, style, text }) => {
    const node = newNode();
    setStyle(node, style);
    if (scrolls(style)) node.setOverflow(Overflow.Scroll);
    if (text) node.setMeasureFunc(measured(text));
    const parent = parents[depth - 1];
    parent?.insertChild(node, parent.getChildCount());
    parents[depth] = node;
    return node;
  });
  const [root] = nodes;
  const [, , width, height] = tree[0]!.browser;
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
