/** Adds a JPEG of the device to a form. */
export const addPicture = async (form: FormData, field: string, uri: string, name: string) => {
  const picture = await (await fetch(uri)).arrayBuffer();
  form.append(field, new File([picture], name, { type: 'image/jpeg' }));
};
