import { openOtherApp } from './otherApps';

/** Opens the phone's dialler with the number in it. */
export const dial = (phone: string) => openOtherApp(`tel:${phone.replace(/[^+\d]/g, '')}`);
