import AsyncStorage from '@react-native-async-storage/async-storage';
import type { KeyValueStorage } from './browserStorage';

export const keyValueStorage: KeyValueStorage = AsyncStorage;
