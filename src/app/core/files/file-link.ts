/** A file that a service keeps. The address may be empty. */
export interface FileLink {
  name: string;
  url: string;
  /** In kilobytes. */
  size?: number | string;
}

export interface RemovableFile extends FileLink {
  /** Names it when it is to be removed. */
  id: number;
}

/** Services spell the same two fields in several ways. */
export interface FileReply {
  file_name?: string | null;
  filename?: string | null;
  file_url?: string | null;
  attachment_url?: string | null;
  url?: string | null;
}

export const toFileLink = (reply: FileReply): FileLink => ({
  name: reply.file_name ?? reply.filename ?? '',
  url: reply.file_url ?? reply.attachment_url ?? reply.url ?? '',
});

export const toRemovableFile = (reply: FileReply & { id: number }): RemovableFile => ({
  ...toFileLink(reply),
  id: reply.id,
});
