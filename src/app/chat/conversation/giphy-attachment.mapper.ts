import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { GiphyGif } from '@app/widgets';
import type { Attachment } from 'stream-chat';

/** A GIF as the hosted chat service has it. */
@Injectable({ providedIn: 'root' })
export class GiphyAttachmentMapper implements Mapper<GiphyGif, Attachment> {
  map({ images, title, url }: GiphyGif): Attachment {
    return {
      type: 'giphy',
      title,
      title_link: url,
      thumb_url: images.original.url,
      giphy: {
        original: images.original,
        fixed_height: images.fixed_height,
        fixed_height_still: images.fixed_height_small,
        fixed_height_downsampled: images.fixed_height_downsampled,
        fixed_width: images.fixed_width,
        fixed_width_still: images.fixed_width_small,
        fixed_width_downsampled: images.fixed_width_downsampled,
      } as unknown as Attachment['giphy'],
    };
  }
}
