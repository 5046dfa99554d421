import { FileLink } from '@app/core';
import { readWebAddress } from '@shared/read-web-address';
import type { Attachment } from 'stream-chat';

/** A picture or a file of a message. */
export interface AttachmentLink extends FileLink {
  isPicture: boolean;
}

/** Addresses come from other people's clients: those of no web page are left out. */
export function toLinks(attachments: readonly Attachment[]): AttachmentLink[] {
  return attachments.flatMap((attachment) => {
    const { asset_url, fallback, file_size, image_url, thumb_url, title, type } = attachment;
    if (attachment.og_scrape_url) return []; // the service's own, about a link that stands in the text
    const url = toAddress(image_url ?? asset_url ?? thumb_url);
    if (!url) return [];
    // A film has a small picture, too, but it is the film that people want.
    const isPicture = !!image_url || !asset_url || type === 'image';
    const size = file_size ? Math.ceil(Number(file_size) / 1024) : undefined;
    return [{ isPicture, name: title ?? fallback ?? '', url, size }];
  });
}

/** None for what is no web page. */
export function toAddress(text?: string): string | undefined {
  try {
    return readWebAddress(text);
  } catch {
    return undefined;
  }
}
