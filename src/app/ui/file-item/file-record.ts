/** A file that a service keeps. */
export interface FileRecord {
  name?: string;
  /** In kilobytes. */
  size?: number | string;
  url?: string;
}
