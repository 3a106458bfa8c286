export const autoGrowStyle = { fieldSizing: 'content' };

function fit(field: HTMLTextAreaElement): void {
  const { style, offsetHeight } = field;
  // One that isn't shown has no height to go by.
  if (!offsetHeight) return;
  const before = style.cssText;
  // The border keeps its place meanwhile, or what scrolls round it would jump.
  style.cssText += `; height: 0; overflow: hidden; border-bottom: ${offsetHeight}px solid`;
  const height = field.scrollHeight;
  style.cssText = before;
  style.height = `${height}px`;
}

const fitIn = (part: ParentNode) => part.querySelectorAll('textarea').forEach(fit);

// Older browsers don't know it. React writes each text into its element, too.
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
