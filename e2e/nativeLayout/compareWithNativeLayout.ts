import type { Locator } from '@playwright/test';

import { layOut } from './layOut';
import { lostTaps } from './lostTaps';
import { readTree } from './readTree';
import type { Box, TreeNode } from './readTree';

/** Each engine rounds to pixels of its own, and a row of views adds that up. */
const ROUNDING = 3;

const said = (box: Box) => box.map(Math.round).join(' ');

/** Names each view with another place or size; not those that only go along with the one around them. */
function moved(tree: readonly TreeNode[], phone: readonly Box[]): string[] {
  const isSettled: boolean[] = [];
  return tree.flatMap(({ depth, browser, isShown, says, style }, index) => {
    const box = phone[index]!;
    const isCounted = isShown && !isSettled[depth - 1];
    const differs = isCounted && box.some((value, side) => Math.abs(value - browser[side]!) > ROUNDING);
    isSettled[depth] = !isCounted || differs;
    return differs ? [`"${says}": ${said(box)} instead of ${said(browser)}, ${JSON.stringify(style)}`] : [];
  });
}

/** What React Native's own layout engine makes of a screen otherwise than the browser does, and the taps that get lost by it. */
export async function compareWithNativeLayout(screen: Locator): Promise<string[]> {
  const tree = await readTree(screen);
  const phone = await layOut(tree);
  return [...moved(tree, phone), ...lostTaps(tree, phone, ROUNDING)];
}
