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

  /** A catcher of second taps, or a sheet on its way out: what they cover can be seen, and pressed in a moment. */
  const isLeaving = (layer: Element) => {
    if (layer.getAttribute('data-testid') === 'tap-catcher') return true;
    const backdrop = layer.querySelector('[data-testid=backdrop]');
    return backdrop !== null && getComputedStyle(backdrop).pointerEvents === 'none';
  };

  const isOnTop = (element: HTMLElement) => {
    const box = element.getBoundingClientRect();
    if (!box.width || !box.height) return false;
    const top = document
      .elementsFromPoint(box.x + box.width / 2, box.y + box.height / 2)
      .find((layer) => exactly || !isLeaving(layer));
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
 * and the press is lost. Where Playwright had to try twice, the second time counts. Complete in itself, too.
 */
export const followFinger = (control: Element) => {
  // Playwright is content with a press that never arrives.
  const press = { isDown: false, isLost: true };
  const isOn = (target: EventTarget | null) =>
    !(target instanceof Node) || control.contains(target) || target.contains(control);
  const touch = ({ target }: Event) => {
    press.isDown ||= isOn(target);
  };
  const lift = ({ target }: Event) => {
    press.isLost = !isOn(target);
  };
  addEventListener('pointerdown', touch, true);
  addEventListener('pointerup', lift, true);
  return press;
};

/**
 * Remembers the short messages that nobody has looked for yet: a busy machine may tell of a press only once they have
 * gone. Complete in itself but for `findSeen`.
 */
export const hearMessages = (see: typeof findSeen) => {
  const said = new Set<string>();
  const heard = new WeakMap<Element, string>();
  new MutationObserver(() => {
    for (const box of document.querySelectorAll('[role=status], [data-testid=toast]:not([inert])')) {
      const text = box.textContent;
      if (!text || heard.get(box) === text) continue;
      // It may have to leave before it has slid in.
      for (const move of box.getAnimations()) move.finish();
      if (!see(text, false)) continue;
      heard.set(box, text);
      said.add(text);
    }
  }).observe(document, { childList: true, subtree: true, characterData: true });

  return {
    /** Each is found once, and not after `forget`. */
    find: (words: string): HTMLElement | null => {
      const found = [...said].filter((text) => text.includes(words));
      for (const text of found) said.delete(text);
      return found.length > 0 ? document.body : null;
    },
    forget: () => said.clear(),
  };
};
