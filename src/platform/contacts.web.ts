import type { SyncedContact } from '@/domain/records';
import type { Permission } from './services';

export const askForContacts = async (): Promise<Permission> => 'granted';

/** Null: browsers have no address book. */
export const readContacts = async (): Promise<SyncedContact[] | null> => null;
