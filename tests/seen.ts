/**
 * Finds what a person would: the topmost element with these words as its text, label or placeholder, scrolled
 * into view. Complete in itself, since the journeys send it into the page as text.
 */
export const findSeen = (words: string, exactly: boolean): HTMLElement | null => {
  const plain = (text: string | null) => (text ?? '').replace(/\s+/g, ' ').trim();
  const wanted = plain(words);
  const matches = (text: string | null) =>
    exactly ? plain(text) === wanted : plain(text).toLowerCase().includes(wanted.toLowerCase());
  const names = ['aria-label', 'placeholder', 'data-testid'];

  const found = [...document.body.querySelectorAll<HTMLElement>('*')].filter((element) => {
    if (['SCRIPT', 'STYLE', 'TITLE'].includes(element.tagName)) return false;
    if (exactly && names.some((name) => element.getAttribute(name) === words)) return true;
    if (!exactly && matches(element.getAttribute('placeholder'))) return true;
    if (element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement)
      return !exactly && matches(element.value);
    return matches(element.textContent) && ![...element.children].some((child) => matches(child.textContent));
  });

  const isOnTop = (element: HTMLElement) => {
    const box = element.getBoundingClientRect();
    if (!box.width || !box.height) return false;
    const top = document
      .elementsFromPoint(box.x + box.width / 2, box.y + box.height / 2)
      // What it covers can be seen, and pressed in a moment.
      .find((layer) => exactly || layer.getAttribute('data-testid') !== 'tap-catcher');
    return top !== undefined && (element.contains(top) || top.contains(element));
  };

  for (const element of found.reverse()) {
    if (!element.checkVisibility({ opacityProperty: true, visibilityProperty: true })) continue;
    // At the edge of the screen a bar may lie over it, as a person would notice and scroll on.
    for (const block of ['nearest', 'center'] as const) {
      element.scrollIntoView({ block, inline: 'nearest' });
      if (isOnTop(element)) return element;
    }
  }
  return null;
};

/**
 * Tells after a press whether the finger left what it had come down on: a bar that slides in may lie under it by then,
 * and the press is lost. Complete in itself, too.
 */
export const followFinger = (control: Element) => {
  const press = { isLost: false };
  const lift = ({ target }: Event) => {
    press.isLost = target instanceof Node && !control.contains(target) && !target.contains(control);
  };
  addEventListener('pointerup', lift, { capture: true, once: true });
  return press;
};
