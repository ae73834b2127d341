/** As on a phone, a text box grows with its text. Older browsers don't do so by themselves, as `index.html` asks them to. */
export const growTextBoxes = () => {
  if (CSS.supports('field-sizing', 'content')) return;
  const fitted = new WeakMap<HTMLTextAreaElement, string>();
  const fit = () => {
    for (const box of document.querySelectorAll('textarea')) {
      // One on a covered screen has no height until it is back.
      if (fitted.get(box) === box.value || box.clientHeight === 0) continue;
      fitted.set(box, box.value);
      // With a basis of its own, a box in a column would ignore its height.
      box.style.flexBasis = 'auto';
      box.style.height = '0';
      box.style.height = `${box.scrollHeight}px`;
    }
  };
  // React writes the text into the page, too. No event tells of a box that appears, or is emptied by "Send".
  new MutationObserver(fit).observe(document.body, { childList: true, characterData: true, subtree: true });
};
