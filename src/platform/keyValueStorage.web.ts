import { browserStorage } from './browserStorage';

export const keyValueStorage = browserStorage('');
