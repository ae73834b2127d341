import { inject } from 'vitest';
import type { World } from './makeWorld';

export const firstWorld: World | undefined = inject('firstWorld');
