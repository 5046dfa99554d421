import { Pipe, PipeTransform } from '@angular/core';

const FRAME_ATTRIBUTES = [
  'allow="accelerometer; autoplay; clipboard-write; encrypted-media; gyroscope; picture-in-picture; web-share"',
  'referrerpolicy="strict-origin-when-cross-origin"',
  'allowfullscreen="true"',
].join(' ');

/** The tag of a frame, as far as an address that leaves the protocol to the page. Quoted values may hold a ">". */
const BEFORE_ADDRESS = /<iframe\b(?:[^<>"']|"[^"]*"|'[^']*')*?\ssrc\s*=\s*["']?(?=\/\/)/gi;

/**
 * Lets the videos in a text play as on their own pages. The page's policy lets only the cleaner of markup parse it, so
 * this works on the text: browsers take the first of attributes that are there twice.
 */
@Pipe({ name: 'iframeEmbed' })
export class IframeEmbedPipe implements PipeTransform {
  transform(markup: string): string {
    return markup.replace(BEFORE_ADDRESS, '$&https:').replace(/<iframe\b/gi, `$& ${FRAME_ATTRIBUTES}`);
  }
}
