import type { Locator } from '@playwright/test';

import { layOut } from './layOut';
import { lostTaps } from './lostTaps';
import { readTree } from './readTree';
import type { Box, TreeNode } from './readTree';

/**
 * Differences up to this many pixels are ignored. The browser and React Native's layout engine round sizes in different ways,
 * and these differences add up in a row of views.
 */
const ROUNDING = 3;

const SIDES = ['left', 'top', 'width', 'height'];
const format = (box: Box) => box.map((value, side) => `${SIDES[side]} ${Math.round(value)}`).join(', ');

/**
 * Describes the views that have another position or size on phones than in the browser. Leaves out everything inside such a
 * view, because its differences usually have the same cause.
 */
function movedViews(tree: readonly TreeNode[], phoneBoxes: readonly Box[]): string[] {
  const hasSkippedChildren: boolean[] = [];
  return tree.flatMap(({ depth, browserBox, isVisible, label, style }, index) => {
    const box = phoneBoxes[index]!;
    const isCompared = isVisible && !hasSkippedChildren[depth - 1];
    const differs = isCompared && box.some((value, side) => Math.abs(value - browserBox[side]!) > ROUNDING);
    hasSkippedChildren[depth] = !isCompared || differs;
    return differs
      ? [`"${label}": ${format(box)} on phones, but ${format(browserBox)} in the browser. Style: ${JSON.stringify(style)}`]
      : [];
  });
}

/**
 * Compares the browser's layout of a screen with that of React Native's layout engine. Returns the differences, and the taps
 * that reach a button in the browser, but not on phones.
 */
export async function compareWithNativeLayout(screen: Locator): Promise<string[]> {
  const tree = await readTree(screen);
  const phoneBoxes = await layOut(tree);
  return [...movedViews(tree, phoneBoxes), ...lostTaps(tree, phoneBoxes, ROUNDING)];
}
