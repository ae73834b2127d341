import { type Backend, createBackend } from '@backend/backend';
import { newWorld } from './newWorld';

/** A backend of its own at its first start, with a clock that a test may set. */
export const newBackend = ({ clock = () => new Date() }: Partial<Pick<Backend, 'clock'>> = {}): Backend =>
  createBackend({ clock, state: newWorld(clock()) });
