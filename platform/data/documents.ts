import { SERVICES_ORIGIN } from '../addresses.ts';

export interface StoredFile {
  id: number;
  filename: string;
  url: string;
}

/** The address of a file in `documents/`, or of one that somebody has uploaded. */
export const documentAddress = (name: string) => `${SERVICES_ORIGIN}/services/documents/${name}`;
