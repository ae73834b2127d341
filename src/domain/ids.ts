const idForm = /^[A-Za-z0-9_-]+$/;

/** Ids that come from links, pushes or scanned text may only hold these characters. */
export const isId = (text: unknown): text is string => typeof text === 'string' && idForm.test(text);

/** An id as it enters a path. */
export const pathId = (id: string) => encodeURIComponent(id);
