/** As on a phone, a text box grows with its text. Older browsers don't do so by themselves, as `index.html` asks them to. */
export const growTextBoxes = () => {
  if (CSS.supports('field-sizing', 'content')) return;
  const fitted = new WeakMap<HTMLTextAreaElement, string>();
  const grow = (box: HTMLTextAreaElement) => {
    // One on a covered screen has no height until it is back.
    if (box.clientHeight === 0) return;
    // With a basis of its own, a box in a column would ignore its height.
    box.style.flexBasis = 'auto';
    // Keeps its room meanwhile: the page around it would lose its place.
    box.style.marginBottom = `${box.offsetHeight}px`;
    box.style.height = '0';
    box.style.height = `${box.scrollHeight + box.offsetHeight - box.clientHeight}px`;
    box.style.marginBottom = '';
  };
  // Where a box becomes narrower, such as beside "Send", its text takes more lines.
  const sizes = new ResizeObserver((boxes) => {
    for (const { target } of boxes) grow(target as HTMLTextAreaElement);
  });
  const look = () => {
    for (const box of document.querySelectorAll('textarea')) {
      if (fitted.get(box) === box.value) continue;
      if (!fitted.has(box)) sizes.observe(box);
      fitted.set(box, box.value);
      grow(box);
    }
  };
  // React writes the text into the page, too. No event tells of a box that appears, or is emptied by "Send".
  new MutationObserver(look).observe(document.body, { childList: true, characterData: true, subtree: true });
};
