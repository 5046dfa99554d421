import { Pipe, PipeTransform } from '@angular/core';

const WEB_ADDRESS = /\b(?:https?|ftp):\/\/[-\w+&@#/%?=~|!:,.;]*[-\w+&@#/%=~|]/gi;
const WWW_ADDRESS = /(^|[^/])(www\.\S+(?:\b|$))/gim;
const MAIL_ADDRESS = /(?<![-\w.])[-\w.]+@[a-z_]+?(?:\.[a-z]{2,})+/gi;

/** Makes links of the addresses in a text. The result is markup, still to be cleaned by whoever shows it. */
@Pipe({ name: 'linkify' })
export class LinkifyPipe implements PipeTransform {
  transform(text: string | null | undefined): string {
    return (text ?? '')
      .replace(WEB_ADDRESS, '<a href="$&" target="_blank">$&</a>')
      .replace(WWW_ADDRESS, '$1<a href="http://$2" target="_blank">$2</a>')
      .replace(MAIL_ADDRESS, '<a href="mailto:$&">$&</a>');
  }
}
