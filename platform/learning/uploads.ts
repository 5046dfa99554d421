import { keepUpload } from '../documents/documents.ts';
import { withFields } from '../input.ts';
import type { World } from '../world.ts';

/** What the app lets people choose: up to 100 MB. */
const LARGEST_UPLOAD = 110_000_000;

export interface Upload {
  filename: string;
  file: File;
}

/** Route options for a file that belongs to an item. The field says which. */
export const withUpload = (itemField: string) => ({
  ...withFields({ [itemField]: 'string', filename: 'string', file: 'object' }),
  bodyLimit: LARGEST_UPLOAD,
});

export function storeUpload({ filename, file }: Upload, world: World) {
  const { id, url } = keepUpload(file, world);
  return { id, filename, attachment_url: url };
}
