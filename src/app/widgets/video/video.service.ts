import { Injectable } from '@angular/core';

export enum VideoSource {
  YouTube = 'YOUTUBE',
  Vimeo = 'VIMEO',
  Uploaded = 'UPLOADED',
  NotValid = 'NOT_VALID',
}

/** YouTube's short links, and its addresses of shorts, embedded videos and live streams. */
const YOUTUBE_PATH =
  /^https?:\/\/(?:(?:www\.)?youtu\.be|[\w.-]*youtube[\w.-]*\/(?:shorts|embed|live))\/([\w-]+)/i;

/** Tells from a video's address where it is kept and what it is called there. */
@Injectable({ providedIn: 'root' })
export class VideoService {
  getVideoSource(address: string): VideoSource {
    const host = parse(address)?.hostname.toUpperCase() ?? '';
    return Object.values(VideoSource).findLast((source) => host.includes(source)) ?? VideoSource.NotValid;
  }

  getVideoId(address: string): string | null {
    const source = this.getVideoSource(address);
    const { pathname, searchParams } = parse(address) ?? {};
    if (source === VideoSource.Vimeo) return pathname!.slice(1) || null;
    const id = source === VideoSource.YouTube && searchParams!.get('v');
    return id || (YOUTUBE_PATH.exec(address)?.[1] ?? null);
  }

  /**
   * The address of Vimeo's own player, which may be framed; null when the given one names no video. Unlisted videos
   * play only with the hash that follows their identifier.
   */
  parseVimeoUrl(address: string): string | null {
    const [, id, hash] = /\/\/(?:www\.)?vimeo\.com\/([\w-]+)(?:\/([\da-f]+)\b)?/i.exec(address) ?? [];
    if (!id) return null;
    const player = `https://player.vimeo.com/video/${id}`;
    return hash ? `${player}?h=${hash}` : player;
  }
}

function parse(address: string): URL | null {
  try {
    return new URL(address);
  } catch {
    return null;
  }
}
