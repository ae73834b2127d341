import { Device } from './Device';

/** The width of the phone that the app was drawn for. */
const designWidth = 390;

/** What a size of the design becomes on this screen: a little more on a wide one, a little less on a narrow one. */
export const scaled = (size: number) =>
  Math.round(size * Math.min(1.15, Math.max(0.85, Device.width / designWidth)));
