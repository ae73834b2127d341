/** The browser puts the cursor before the text that a field of several lines opens with. */
export const writeBehindText = () => {
  document.addEventListener('focusin', goBehind);
  return () => document.removeEventListener('focusin', goBehind);
};

const goBehind = ({ target: field }: FocusEvent) => {
  if (!(field instanceof HTMLTextAreaElement) || field.selectionEnd > 0) return;
  field.setSelectionRange(field.value.length, field.value.length);
};
