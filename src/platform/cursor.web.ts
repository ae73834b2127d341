/** Puts the cursor where a phone has it. */
export const writeBehindText = () => {
  document.addEventListener('focusin', goBehind);
  window.addEventListener('input', keepPlace, true);
  return () => {
    document.removeEventListener('focusin', goBehind);
    window.removeEventListener('input', keepPlace, true);
  };
};

/** The browser puts the cursor before the text that a field of several lines opens with. */
const goBehind = ({ target: field }: FocusEvent) => {
  if (!(field instanceof HTMLTextAreaElement) || field.selectionEnd > 0) return;
  field.setSelectionRange(field.value.length, field.value.length);
};

/** What the app changes in a typed text, such as the groups of a card's number, sends the cursor to its end. */
const keepPlace = ({ target: field }: Event) => {
  if (!(field instanceof HTMLInputElement) || field.selectionEnd === null) return;
  const { value, selectionEnd } = field;
  if (selectionEnd === value.length) return;
  const restore = () => {
    // Safari would take the focus back from the next field.
    if (field.value === value || field !== document.activeElement) return;
    const place = placeIn(field.value, value.slice(0, selectionEnd), value.slice(selectionEnd));
    field.setSelectionRange(place, place);
  };
  window.addEventListener('input', restore, { once: true });
};

/** Where the cursor between these two belongs in what the app has made of them. */
const placeIn = (text: string, before: string, after: string) => {
  if (text.startsWith(before)) return before.length;
  if (text.endsWith(after)) return text.length - after.length;
  // Groups have moved: behind as many digits as before.
  const digits = before.replace(/\D/g, '').length;
  return new RegExp(`^(\\D*\\d){${digits}}`).exec(text)?.[0].length ?? text.length;
};
