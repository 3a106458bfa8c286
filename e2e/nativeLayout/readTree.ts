import type { Locator } from '@playwright/test';

/** Left, top, width and height, relative to the parent's top left corner. */
export type Box = readonly [number, number, number, number];

export type Style = Readonly<Record<string, unknown>>;

/** The size of a text or text field, without padding and borders. */
export interface Measured {
  /** Width of the longest line if nothing wraps. */
  longest: number;
  height: number;
}

/** A view of the app, with the style that its component has set. Phones use the same style. */
export interface TreeNode {
  depth: number;
  style: Style;
  browser: Box;
  isShown: boolean;
  /** True if the view reacts to taps. */
  isTarget: boolean;
  /** True if the view has `collapsable={false}`. Phones then keep it even if it only positions its children. */
  isUncollapsable: boolean;
  /** Only set for texts and text fields. */
  text?: Measured;
  /** The label or text of the view, to identify it in the results. */
  label: string;
}

/** Returns all views of a screen. Parents come before their children. */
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
    /** The React Native component of each DOM element, or undefined for elements that a `.web` file has added. */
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
    // The fiber that is stored on an element may be from the previous render. So start at the root, whose `current` tree is
    // up to date.
    let top: Fiber = Object.entries(root).find(([name]) => name.startsWith('__reactFiber$'))![1] as Fiber;
    while (top.return) top = top.return;
    collect((top.stateNode as { current: Fiber }).current);
    const flat = (style: unknown): Record<string, unknown> => {
      if (Array.isArray(style)) return Object.assign({}, ...style.map(flat)) as Record<string, unknown>;
      return style && typeof style === 'object' ? { ...style } : {};
    };

    const ruler = document.createElement('canvas').getContext('2d')!;
    const measure = (element: HTMLElement): Measured => {
      const computed = getComputedStyle(element);
      const inner = (size: string, ...around: string[]) =>
        around.reduce((rest, name) => rest - parseFloat(computed.getPropertyValue(name)), parseFloat(size));
      const lines = [0];
      const add = (text: string, { font, letterSpacing, textRendering }: CSSStyleDeclaration) => {
        // Buttons don't inherit `text-rendering`, so use the value of each element.
        ruler.textRendering = textRendering === 'auto' ? 'auto' : 'geometricPrecision';
        ruler.font = font;
        text.split('\n').forEach((part, index) => {
          if (index > 0) lines.push(0);
          lines[lines.length - 1]! += ruler.measureText(part).width + (parseFloat(letterSpacing) || 0) * part.length;
        });
      };
      if (element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement) {
        add(element.value || element.placeholder, computed);
      } else {
        const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
        while (texts.nextNode()) {
          const { data, parentElement } = texts.currentNode as Text;
          // In texts that can't wrap, browsers remove the spaces at both ends and merge repeated ones.
          add(computed.whiteSpace === 'nowrap' ? data.trim().replace(/ +/g, ' ') : data, getComputedStyle(parentElement!));
        }
      }
      return {
        longest: Math.max(...lines),
        height: inner(computed.height, 'padding-top', 'padding-bottom', 'border-top-width', 'border-bottom-width'),
      };
    };

    /** Positions without transforms. */
    const positions = new Map<Element, [number, number]>();
    const positionOf = (element: HTMLElement): [number, number] => {
      let position = positions.get(element);
      if (!position) {
        const { offsetParent, offsetLeft, offsetTop } = element;
        const [left, top] = offsetParent instanceof HTMLElement ? positionOf(offsetParent) : [0, 0];
        position = [left + (offsetParent?.clientLeft ?? 0) + offsetLeft, top + (offsetParent?.clientTop ?? 0) + offsetTop];
        positions.set(element, position);
      }
      return position;
    };

    /**
     * Reads styles that aren't in the props. Animations set them directly on the element, and `.web` files on the elements
     * that they add.
     */
    const inlineStyle = ({ style }: HTMLElement): Style => ({
      ...Object.fromEntries(
        (['left', 'top', 'width', 'height'] as const)
          .filter((side) => style[side].endsWith('px'))
          .map((side) => [side, parseFloat(style[side])]),
      ),
      ...(style.flexDirection && { flexDirection: style.flexDirection }),
    });
    const measuredStyle = ([left, top, width, height]: Box, position: string): Style => ({
      width,
      height,
      ...(position === 'absolute' && { position, left, top }),
    });

    const nodes: TreeNode[] = [];
    const visit = (element: HTMLElement, depth: number) => {
      const part = parts.get(element);
      const isField = element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement;
      const isText = isField || (part?.type as { displayName?: string } | undefined)?.displayName === 'Text';
      const [left, top] = positionOf(element);
      const [parentLeft, parentTop] = depth > 0 ? positionOf(element.parentElement!) : [left, top];
      const { display, visibility, position } = getComputedStyle(element);
      const browser = [left - parentLeft, top - parentTop, element.offsetWidth, element.offsetHeight] as const;
      const { style: given, onPress, collapsable } = part?.memoizedProps ?? {};
      const style =
        part || element.children.length ? { ...flat(given), ...inlineStyle(element) } : measuredStyle(browser, position);
      nodes.push({
        depth,
        style,
        browser,
        isShown: display !== 'none' && visibility !== 'hidden',
        isTarget: isField || Boolean(onPress) || style.cursor === 'pointer',
        isUncollapsable: collapsable === false,
        text: isText ? measure(element) : undefined,
        label: (element.getAttribute('aria-label') ?? element.textContent).slice(0, 40),
      });
      if (isText) return;
      for (const child of element.children) if (child instanceof HTMLElement) visit(child, depth + 1);
    };
    visit(root as HTMLElement, 0);
    return nodes;
  });
