/**
 * Only keys bring the frame around what has the focus. In WebKit a pressed button doesn't take the focus, so that the
 * browser seems to have seen keys alone, and frames the first button of each sheet that a finger opens.
 */
export const frameForKeys = () => {
  const { classList } = document.documentElement;
  addEventListener('pointerdown', () => classList.add('pointed'), true);
  addEventListener(
    'keydown',
    ({ key, target }) => {
      // A phone's keyboard writes, but never leads from one button to the next.
      const isWriting = target instanceof Element && target.matches('input, textarea');
      if (key === 'Tab' || !isWriting) classList.remove('pointed');
    },
    true,
  );
};
