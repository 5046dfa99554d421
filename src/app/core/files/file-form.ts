/** A file that belongs to an item, as the learning service takes it. The field says what kind of item. */
export function getFileFormData(file: File, itemField: string, itemId: number): FormData {
  const form = new FormData();
  form.append(itemField, String(itemId));
  form.append('filename', file.name);
  form.append('file', file);
  return form;
}
