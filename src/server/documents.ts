import type { AppConfigDocuments } from '@/domain/records';
import { onLive } from './live';

/** Follows one of the documents that steer the running app, from its first content on. The result ends it. */
export const onDocument = <Name extends keyof AppConfigDocuments>(
  name: Name,
  listener: (document: AppConfigDocuments[Name] | undefined) => void,
) => onLive('documents', (documents) => listener(documents[name]));
