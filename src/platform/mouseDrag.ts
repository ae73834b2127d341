/** A phone has no mouse. */
export const dragByMouse = (): (() => void) | undefined => undefined;
