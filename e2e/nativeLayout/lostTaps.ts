import type { Box, Style, TreeNode } from './readTree';

/** Width and height of a finger on the screen, in pixels. */
const FINGER_SIZE = 44;

/** A view with its position on the screen. */
interface Area {
  node: TreeNode;
  left: number;
  top: number;
  right: number;
  bottom: number;
  /** The pressable view that reacts to a tap here: this view or one of its ancestors. */
  target: Area | undefined;
  children: Area[];
}

const translationOf = (style: Style, axis: 'translateX' | 'translateY', size: number): number =>
  (Array.isArray(style.transform) ? (style.transform as Style[]) : []).reduce((sum, { [axis]: distance = 0 }) => {
    return sum + (typeof distance === 'string' ? (parseFloat(distance) / 100) * size : Number(distance));
  }, 0);

function areasOf(tree: readonly TreeNode[], boxes: readonly Box[]): Area[] {
  const path: Area[] = [];
  return tree.map((node, index) => {
    const parentArea = path[node.depth - 1];
    const [x, y, width, height] = boxes[index]!;
    const left = (parentArea?.left ?? 0) + x + translationOf(node.style, 'translateX', width);
    const top = (parentArea?.top ?? 0) + y + translationOf(node.style, 'translateY', height);
    const area: Area = { node, left, top, right: left + width, bottom: top + height, target: parentArea?.target, children: [] };
    if (node.isPressable) area.target = area;
    parentArea?.children.push(area);
    path[node.depth] = area;
    return area;
  });
}

/**
 * On phones, React Native leaves out a view that only positions its children, so such a view can't receive touches. A view
 * with any of these styles is never left out.
 */
const NATIVE_STYLES = [
  'backgroundColor',
  'backgroundImage',
  'transform',
  'zIndex',
  'opacity',
  'borderWidth',
  'boxShadow',
  'overflow',
];
const existsOnPhone = ({ node: { style, isPressable, isUncollapsable, text } }: Area) =>
  isPressable || isUncollapsable || Boolean(text) || NATIVE_STYLES.some((name) => name in style);

const layerOf = ({ node }: Area) => Number(node.style.zIndex ?? 0);

/**
 * Returns the view that receives a touch, by React Native's rules: the topmost view at this position, even outside its
 * parent, unless the parent has `overflow: 'hidden'`.
 */
function findTouchedArea(area: Area, x: number, y: number, isPhone: boolean): Area | undefined {
  const { pointerEvents, overflow } = area.node.style;
  if (!area.node.isVisible || pointerEvents === 'none') return undefined;
  const isInside = x >= area.left && x < area.right && y >= area.top && y < area.bottom;
  if (!isInside && overflow === 'hidden') return undefined;
  if (pointerEvents !== 'box-only') {
    const topmostFirst = [...area.children].reverse().sort((one, other) => layerOf(other) - layerOf(one));
    for (const child of topmostFirst) {
      const found = findTouchedArea(child, x, y, isPhone);
      if (found) return found;
    }
  }
  return isInside && pointerEvents !== 'box-none' && (!isPhone || existsOnPhone(area)) ? area : undefined;
}

/**
 * Returns the points to tap: the middle and one near each edge. If the target is small, the outer points may be outside
 * it, because people don't hit a small target exactly.
 */
function touchPointsOf({ left, top, right, bottom }: Area): (readonly [string, number, number])[] {
  const x = (left + right) / 2;
  const y = (top + bottom) / 2;
  const across = Math.max(0.4 * (right - left), FINGER_SIZE / 2 - 4);
  const down = Math.max(0.4 * (bottom - top), FINGER_SIZE / 2 - 4);
  return [
    ['middle', x, y],
    ['left', x - across, y],
    ['right', x + across, y],
    ['top', x, y - down],
    ['bottom', x, y + down],
  ];
}

/**
 * Returns a message for each tap that reaches its target in browsers, but not on phones. The message also names the view that
 * receives the tap on phones.
 */
export function lostTaps(tree: readonly TreeNode[], phoneBoxes: readonly Box[], rounding: number): string[] {
  const inBrowser = areasOf(
    tree,
    tree.map(({ browserBox }) => browserBox),
  );
  const onPhone = areasOf(tree, phoneBoxes);
  return onPhone.flatMap((area, index) => {
    const counterpart = inBrowser[index]!;
    if (!area.node.isPressable || !area.node.isVisible) return [];
    const counterpartPoints = touchPointsOf(counterpart);
    return touchPointsOf(area).flatMap(([place, x, y], point) => {
      const [, counterpartX, counterpartY] = counterpartPoints[point]!;
      // Ignore points that are closer than `rounding` to the edge of their target. Browsers and phones round positions
      // differently, so a tap there may miss the target although the layout is correct.
      const isReliable = [-rounding, rounding].every(
        (by) => findTouchedArea(inBrowser[0]!, counterpartX + by, counterpartY + by, false)?.target === counterpart,
      );
      if (!isReliable) return [];
      const receiver = findTouchedArea(onPhone[0]!, x, y, true)?.target;
      return receiver === area
        ? []
        : [`On phones, a tap on "${area.node.label}" (${place}) reaches ${receiver ? `"${receiver.node.label}"` : 'nothing'}`];
    });
  });
}
