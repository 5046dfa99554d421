/** The extensions of a list such as "jpg, .PDF": "jpg" and "pdf". */
function listExtensions(accept: string): string[] {
  return accept.toLowerCase().match(/[^\s,.]+/g) ?? [];
}

/** An empty list accepts every file. */
export function isAccepted(fileName: string, accept: string): boolean {
  const extension = fileName.toLowerCase().split('.').pop()!;
  return !accept || listExtensions(accept).includes(extension);
}

/** The list as a file chooser understands it: ".jpg,.pdf". */
export function toChooserTypes(accept: string): string {
  return listExtensions(accept)
    .map((extension) => `.${extension}`)
    .join();
}
