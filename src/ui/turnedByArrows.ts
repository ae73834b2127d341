import { Platform } from 'react-native';

/** For a row of tabs or choices: in the browser the arrow keys lead from the one that has the focus to the next. */
export const turnedByArrows = Platform.OS === 'web' && {
  onKeyDown: (event: KeyboardEvent) => {
    // With these the arrows lead through the browser's history.
    const step = !event.altKey && !event.metaKey && { ArrowLeft: -1, ArrowRight: 1 }[event.key];
    const tabs = [
      ...(event.currentTarget as HTMLElement).querySelectorAll<HTMLElement>('[role="tab"], [role="radio"]'),
    ];
    const current = tabs.indexOf(event.target as HTMLElement);
    // Some browsers give the focus to a row that scrolls, too: there the arrows only scroll it.
    const next = step && current >= 0 && tabs[current + step];
    if (!next) return;
    event.preventDefault();
    next.focus();
    next.click();
  },
};
