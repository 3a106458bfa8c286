export const autoGrowStyle = { fieldSizing: 'content' };

function fit(field: HTMLTextAreaElement): void {
  const { style, offsetHeight } = field;
  // The height of a hidden field can't be measured.
  if (!offsetHeight) return;
  const before = style.cssText;
  // To measure the text, the field's own height is set to 0. A border replaces this height, so that the page doesn't jump.
  style.cssText += `; height: 0; overflow: hidden; border-bottom: ${offsetHeight}px solid`;
  const height = field.scrollHeight;
  style.cssText = before;
  style.height = `${height}px`;
}

const fitIn = (part: ParentNode) => part.querySelectorAll('textarea').forEach(fit);

// Older browsers don't support `field-sizing`, so adjust the height of each field when its text changes. Typing alone doesn't
// trigger the observer. But React then also writes the new text into the field's child node, and this triggers it.
if (!CSS.supports('field-sizing', 'content')) {
  const texts = new MutationObserver((changes) => {
    for (const { target } of changes) {
      if (target instanceof HTMLTextAreaElement) fit(target);
      else if (target instanceof Element) fitIn(target);
    }
  });
  texts.observe(document, { childList: true, subtree: true });
  window.addEventListener('resize', () => fitIn(document));
}
