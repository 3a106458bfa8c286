import type { Locator } from '@playwright/test';

import { layOut } from './layOut';
import { lostTaps } from './lostTaps';
import { readTree } from './readTree';
import type { Box, TreeNode } from './readTree';

/**
 * Differences up to this many pixels are ignored. Each engine rounds in its own way, and the differences add up in a row of
 * views.
 */
const ROUNDING = 3;

const format = (box: Box) => box.map(Math.round).join(' ');

/** Describes the views whose position or size differs. Leaves out views that only moved together with their parent. */
function movedViews(tree: readonly TreeNode[], phone: readonly Box[]): string[] {
  const isSettled: boolean[] = [];
  return tree.flatMap(({ depth, browser, isShown, label, style }, index) => {
    const box = phone[index]!;
    const isCounted = isShown && !isSettled[depth - 1];
    const differs = isCounted && box.some((value, side) => Math.abs(value - browser[side]!) > ROUNDING);
    isSettled[depth] = !isCounted || differs;
    return differs ? [`"${label}": ${format(box)} instead of ${format(browser)}, ${JSON.stringify(style)}`] : [];
  });
}

/**
 * Returns the differences between the browser's layout of a screen and that of React Native's layout engine, and the taps
 * that get lost because of them.
 */
export async function compareWithNativeLayout(screen: Locator): Promise<string[]> {
  const tree = await readTree(screen);
  const phone = await layOut(tree);
  return [...movedViews(tree, phone), ...lostTaps(tree, phone, ROUNDING)];
}
