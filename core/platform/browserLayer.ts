import { windowWidth } from '@/core/util/window';

/** Higher than the z-index of React Native's modals. */
const TOP = '100000';

type Style = Partial<Omit<CSSStyleDeclaration, 'length' | 'parentRule'>>;

export function element<K extends keyof HTMLElementTagNameMap>(tag: K, style: Style, text?: string): HTMLElementTagNameMap[K] {
  const node = document.createElement(tag);
  Object.assign(node.style, { boxSizing: 'border-box', ...style });
  if (text !== undefined) node.textContent = text;
  return node;
}

/**
 * Adds a layer that covers the app, which is a column in the middle of the browser window. The layer is for everything that
 * the system would show on a phone, for example dialogs and notifications. Without `blocking`, touches pass through the layer
 * to the app.
 */
export function openLayer({ blocking, style }: { blocking: boolean; style: Style }): HTMLDivElement {
  const layer = element('div', {
    position: 'fixed',
    top: '0',
    bottom: '0',
    left: '50%',
    width: '100%',
    maxWidth: `${windowWidth}px`,
    transform: 'translateX(-50%)',
    display: 'flex',
    zIndex: TOP,
    fontFamily: 'CircularBook, system-ui, sans-serif',
    pointerEvents: blocking ? 'auto' : 'none',
    ...style,
  });
  document.body.appendChild(layer);
  return layer;
}
