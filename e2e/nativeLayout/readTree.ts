import type { Locator } from '@playwright/test';

/** Left, top, width and height, relative to the parent's top left corner. */
export type Box = readonly [number, number, number, number];

export type Style = Readonly<Record<string, unknown>>;

/** The size of a text or text field, without padding and borders. */
export interface TextSize {
  /** Width of the longest line if nothing wraps. */
  longestLine: number;
  height: number;
}

/** A view of the app, with the React Native style from which phones calculate its layout. */
export interface TreeNode {
  depth: number;
  style: Style;
  browserBox: Box;
  isVisible: boolean;
  isPressable: boolean;
  /** True if the view has `collapsable={false}`. Phones then keep it even if it only positions its children. */
  isUncollapsable: boolean;
  /** Only set for texts and text fields. */
  text?: TextSize;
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
    /** The React Native component of each DOM element, or `undefined` for elements that a `.web` file has added. */
    const components = new Map<unknown, Fiber | undefined>();
    const collect = (first: Fiber | null, parentComponent?: Fiber) => {
      for (let fiber = first; fiber; fiber = fiber.sibling) {
        const { type } = fiber;
        const isElement = typeof type === 'string';
        const component = !isElement && ['View', 'Text', 'TextInput'].includes(type?.displayName ?? '') ? fiber : parentComponent;
        if (isElement) components.set(fiber.stateNode, component);
        collect(fiber.child, isElement ? undefined : component);
      }
    };
    // The fiber that is stored on an element may be from the previous render. So start at the root, whose `current` tree is
    // up to date.
    let top: Fiber = Object.entries(root).find(([name]) => name.startsWith('__reactFiber$'))![1] as Fiber;
    while (top.return) top = top.return;
    collect((top.stateNode as { current: Fiber }).current);
    const flatten = (style: unknown): Record<string, unknown> => {
      if (Array.isArray(style)) return Object.assign({}, ...style.map(flatten)) as Record<string, unknown>;
      return style && typeof style === 'object' ? { ...style } : {};
    };

    const ruler = document.createElement('canvas').getContext('2d')!;
    const measure = (element: HTMLElement): TextSize => {
      const computed = getComputedStyle(element);
      const inner = (size: string, ...around: string[]) =>
        around.reduce((rest, name) => rest - parseFloat(computed.getPropertyValue(name)), parseFloat(size));
      const lines = [0];
      const add = (text: string, { font, letterSpacing, textRendering }: CSSStyleDeclaration) => {
        // `text-rendering` changes the width of a text. Read it from the element that contains the text, because buttons
        // don't inherit it from the page.
        ruler.textRendering = textRendering === 'auto' ? 'auto' : 'geometricPrecision';
        ruler.font = font;
        text.split('\n').forEach((line, index) => {
          if (index > 0) lines.push(0);
          lines[lines.length - 1]! += ruler.measureText(line).width + (parseFloat(letterSpacing) || 0) * line.length;
        });
      };
      if (element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement) {
        add(element.value || element.placeholder, computed);
      } else {
        const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
        while (texts.nextNode()) {
          const { data, parentElement } = texts.currentNode as Text;
          // In texts that can't wrap, browsers don't show the spaces at both ends, and show repeated spaces as one. So don't
          // measure these extra spaces.
          add(computed.whiteSpace === 'nowrap' ? data.trim().replace(/ +/g, ' ') : data, getComputedStyle(parentElement!));
        }
      }
      return {
        longestLine: Math.max(...lines),
        height: inner(computed.height, 'padding-top', 'padding-bottom', 'border-top-width', 'border-bottom-width'),
      };
    };

    /** The position of each element on the page, without transforms. */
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
     * Returns the styles that were set directly on a DOM element, and not with the `style` prop. Animations do this, and so
     * do `.web` files for the elements that they add.
     */
    const inlineStyle = ({ style }: HTMLElement): Style => ({
      ...Object.fromEntries(
        (['left', 'top', 'width', 'height'] as const)
          .filter((side) => style[side].endsWith('px'))
          .map((side) => [side, parseFloat(style[side])]),
      ),
      ...(style.flexDirection && { flexDirection: style.flexDirection }),
    });
    /**
     * Returns an element's size in the browser as a style. Used for elements that a `.web` file has added, because they have
     * no React Native style.
     */
    const measuredStyle = ([left, top, width, height]: Box, position: string): Style => ({
      width,
      height,
      ...(position === 'absolute' && { position, left, top }),
    });

    const nodes: TreeNode[] = [];
    const visit = (element: HTMLElement, depth: number) => {
      const component = components.get(element);
      const isField = element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement;
      const isText = isField || (component?.type as { displayName?: string } | undefined)?.displayName === 'Text';
      const [left, top] = positionOf(element);
      const [parentLeft, parentTop] = depth > 0 ? positionOf(element.parentElement!) : [left, top];
      const { display, visibility, position } = getComputedStyle(element);
      const browserBox = [left - parentLeft, top - parentTop, element.offsetWidth, element.offsetHeight] as const;
      const { style: styleProp, onPress, collapsable } = component?.memoizedProps ?? {};
      const style =
        component || element.children.length
          ? { ...flatten(styleProp), ...inlineStyle(element) }
          : measuredStyle(browserBox, position);
      nodes.push({
        depth,
        style,
        browserBox,
        isVisible: display !== 'none' && visibility !== 'hidden',
        isPressable: isField || Boolean(onPress) || style.cursor === 'pointer',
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
