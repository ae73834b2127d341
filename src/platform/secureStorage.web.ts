import { browserStorage } from './browserStorage';

export const secureStorage = browserStorage('secure.');
