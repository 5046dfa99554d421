/** A file that a service keeps. The address may be empty. */
export interface FileLink {
  name: string;
  url: string;
}
