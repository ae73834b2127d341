const idForm = /^[A-Za-z0-9_-]+$/;

/** Ids that come from links, pushes or scanned text may only hold these characters. */
export const isId = (text: unknown): text is string => typeof text === 'string' && idForm.test(text);

/** An id as it enters a path. */
export const pathId = (id: string) => encodeURIComponent(id);

/** A random UUID of version 4. It names things; it keeps no secret. */
export const uuid = () =>
  'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (digit) => {
    const random = Math.floor(Math.random() * 16);
    return (digit === 'x' ? random : 8 + (random % 4)).toString(16);
  });
