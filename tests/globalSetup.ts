import type { TestProject } from 'vitest/node';
import { makeWorld, type World } from './makeWorld';

/** To make a world takes its time, so all tests of a run begin with copies of one. */
export default ({ provide }: TestProject) => provide('firstWorld', makeWorld(new Date()));

declare module 'vitest' {
  interface ProvidedContext {
    firstWorld?: World;
  }
}
