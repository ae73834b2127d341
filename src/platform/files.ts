/** Adds a JPEG of the device to a form. The phone reads the file itself while it sends. */
export const addPicture = async (form: FormData, field: string, uri: string, name: string) => {
  const file: unknown = { uri, name, type: 'image/jpeg' };
  form.append(field, file as Blob);
};
