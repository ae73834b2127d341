import AsyncStorage from '@react-native-async-storage/async-storage';
import type { KeyValueStorage } from './services';

export const keyValueStorage: KeyValueStorage = AsyncStorage;
