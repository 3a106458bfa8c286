import type { Locator } from '@playwright/test';

/** From the parent's corner: left, top, width, height. */
export type Box = readonly [number, number, number, number];

export type Style = Readonly<Record<string, unknown>>;

/** Of a text or field, without what its style adds around it. */
export interface Measured {
  /** Of its longest line, as long as nothing breaks it. */
  longest: number;
  /** In the browser. */
  width: number;
  height: number;
}

/** A view of the app with the style that its component gave it, which is what a phone gets, too. */
export interface TreeNode {
  depth: number;
  style: Style;
  browser: Box;
  isShown: boolean;
  /** Takes taps. */
  isTarget: boolean;
  /** It asks phones not to leave it out, as they do with views that only place others. */
  stays: boolean;
  /** Only of texts and fields. */
  text?: Measured;
  /** Tells a reader of the results which one it is. */
  says: string;
}

/** Each parent stands before its children. */
export const readTree = (screen: Locator): Promise<TreeNode[]> =>
  screen.evaluate((root) => {
    interface Fiber {
      type: string | { displayName?: string } | null;
      memoizedProps: { style?: unknown; onPress?: unknown; collapsable?: boolean };
      stateNode: unknown;
      return: Fiber | null;
      child: Fiber | null;
      sibling: Fiber | null;
    }
    /** The component of React Native behind each element; none behind those that a `.web` file adds by itself. */
    const parts = new Map<unknown, Fiber | undefined>();
    const collect = (first: Fiber | null, around?: Fiber) => {
      for (let fiber = first; fiber; fiber = fiber.sibling) {
        const { type } = fiber;
        const isElement = typeof type === 'string';
        const part = !isElement && ['View', 'Text', 'TextInput'].includes(type?.displayName ?? '') ? fiber : around;
        if (isElement) parts.set(fiber.stateNode, part);
        collect(fiber.child, isElement ? undefined : part);
      }
    };
    // An element may still know its component as it was one drawing ago. Only from the top down all are of today.
    let top: Fiber = Object.entries(root).find(([name]) => name.startsWith('__reactFiber$'))![1] as Fiber;
    while (top.return) top = top.return;
    collect((top.stateNode as { current: Fiber }).current);
    const flat = (style: unknown): Record<string, unknown> => {
      if (Array.isArray(style)) return Object.assign({}, ...style.map(flat)) as Record<string, unknown>;
      return style && typeof style === 'object' ? { ...style } : {};
    };

    const ruler = document.createElement('canvas').getContext('2d')!;
    const measure = (element: HTMLElement): Measured => {
      const look = getComputedStyle(element);
      const inner = (size: string, ...around: string[]) =>
        around.reduce((rest, name) => rest - parseFloat(look.getPropertyValue(name)), parseFloat(size));
      const lines = [0];
      const add = (text: string, { font, letterSpacing, textRendering }: CSSStyleDeclaration) => {
        // Buttons don't take it over from the app around them.
        ruler.textRendering = textRendering === 'auto' ? 'auto' : 'geometricPrecision';
        ruler.font = font;
        text.split('\n').forEach((part, index) => {
          if (index > 0) lines.push(0);
          lines[lines.length - 1]! += ruler.measureText(part).width + (parseFloat(letterSpacing) || 0) * part.length;
        });
      };
      if (element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement) {
        add(element.value || element.placeholder, look);
      } else {
        const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
        while (texts.nextNode()) {
          const { data, parentElement } = texts.currentNode as Text;
          // In texts of one line browsers drop the blanks around them, and double ones in them.
          add(look.whiteSpace === 'nowrap' ? data.trim().replace(/ +/g, ' ') : data, getComputedStyle(parentElement!));
        }
      }
      return {
        longest: Math.max(...lines),
        width: inner(look.width, 'padding-left', 'padding-right', 'border-left-width', 'border-right-width'),
        height: inner(look.height, 'padding-top', 'padding-bottom', 'border-top-width', 'border-bottom-width'),
      };
    };

    /** As laid out, before any transform. */
    const places = new Map<Element, [number, number]>();
    const placeOf = (element: HTMLElement): [number, number] => {
      let place = places.get(element);
      if (!place) {
        const { offsetParent, offsetLeft, offsetTop } = element;
        const [left, top] = offsetParent instanceof HTMLElement ? placeOf(offsetParent) : [0, 0];
        place = [left + (offsetParent?.clientLeft ?? 0) + offsetLeft, top + (offsetParent?.clientTop ?? 0) + offsetTop];
        places.set(element, place);
      }
      return place;
    };

    /** Animations set them behind their component's back, `.web` files for their own elements. */
    const setByHand = ({ style }: HTMLElement): Style => ({
      ...Object.fromEntries(
        (['left', 'top', 'width', 'height'] as const).filter((side) => style[side].endsWith('px')).map((side) => [side, parseFloat(style[side])]),
      ),
      ...(style.flexDirection && { flexDirection: style.flexDirection }),
    });
    const asItIs = ([left, top, width, height]: Box, position: string): Style => ({
      width, height, ...(position === 'absolute' && { position, left, top }),
    });

    const nodes: TreeNode[] = [];
    const visit = (element: HTMLElement, depth: number) => {
      const part = parts.get(element);
      const isField = element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement;
      const isText = isField || (part?.type as { displayName?: string } | undefined)?.displayName === 'Text';
      const [left, top] = placeOf(element);
      const [parentLeft, parentTop] = depth > 0 ? placeOf(element.parentElement!) : [left, top];
      const { display, visibility, position } = getComputedStyle(element);
      const browser = [left - parentLeft, top - parentTop, element.offsetWidth, element.offsetHeight] as const;
      const { style: given, onPress, collapsable } = part?.memoizedProps ?? {};
      const style = part || element.children.length ? { ...flat(given), ...setByHand(element) } : asItIs(browser, position);
      nodes.push({
        depth,
        style,
        browser,
        isShown: display !== 'none' && visibility !== 'hidden',
        isTarget: isField || Boolean(onPress) || style.cursor === 'pointer',
        stays: collapsable === false,
        text: isText ? measure(element) : undefined,
        says: (element.getAttribute('aria-label') ?? element.textContent).slice(0, 40),
      });
      if (isText) return;
      for (const child of element.children) if (child instanceof HTMLElement) visit(child, depth + 1);
    };
    visit(root as HTMLElement, 0);
    return nodes;
  });
