export const autoGrowStyle = { fieldSizing: 'content' };

function fit(field: HTMLTextAreaElement): void {
  const { style, offsetHeight } = field;
  // The height of a hidden field can't be measured.
  if (!offsetHeight) return;
  const before = style.cssText;
  // `scrollHeight` is never less than the field's own height, so this height is 0 while the text is measured. A border of the
  // same height replaces it, so that the page doesn't jump.
  style.cssText += `; height: 0; overflow: hidden; border-bottom: ${offsetHeight}px solid`;
  const height = field.scrollHeight;
  style.cssText = before;
  style.height = `${height}px`;
}

const fitIn = (part: ParentNode) => part.querySelectorAll('textarea').forEach(fit);

// Older browsers don't support `field-sizing`, so adjust the height of each text field when its text changes. The
// `MutationObserver` also notices typed text, because React writes this text into the field's child node.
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
