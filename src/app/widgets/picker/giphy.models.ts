export enum GiphyBundle {
  messagingNonClips = 'messaging_non_clips',
}

/** One of the sizes in which the service has a GIF. */
export interface GiphyRendition {
  url: string;
}

/** A GIF as the service sends it. */
export interface GiphyGif {
  id: string;
  title: string;
  /** Its page, not the picture. */
  url: string;
  images: {
    original: GiphyRendition & { webp: string };
    fixed_height: GiphyRendition;
    fixed_height_small: GiphyRendition;
    fixed_height_downsampled: GiphyRendition;
    fixed_width: GiphyRendition;
    fixed_width_small: GiphyRendition;
    fixed_width_downsampled: GiphyRendition;
  };
}

export interface GiphyGifsReply {
  data: GiphyGif[];
}
