/** An iPhone's browser lays its keyboard over the page. Others make the page shorter, as `index.html` asks them to. */
export const endAboveKeyboard = () => {
  const seen = window.visualViewport;
  seen?.addEventListener('resize', () => {
    const field = document.activeElement;
    // Without a field there is no keyboard, even where the browser still tells the height from before.
    const isTyping = field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement;
    const isCovered =
      isTyping && seen.scale === 1 && Math.ceil(seen.height) < document.documentElement.clientHeight;
    document.body.style.height = isCovered ? `${seen.height}px` : '';
    if (!isCovered) return;
    // It has pushed the page up to show the field.
    window.scrollTo(0, 0);
    field.scrollIntoView({ block: 'center' });
  });
};
