import { Pipe, PipeTransform, inject } from '@angular/core';
import { DomSanitizer, SafeHtml } from '@angular/platform-browser';
import { completeAddress } from '@shared/read-web-address';
import DOMPurify, { Config } from 'dompurify';

/** A comment is typed without markup: only its mentions stay. */
export type KeptMarkup = 'all' | 'only mentions';

const MENTION = '[class="mention"][data-mention-id]';

/**
 * Markup that people have written in a service, ready for `innerHTML`. Angular's own check would drop the videos and
 * the styles in it, so this one takes its place: formatting, pictures, links and frames of others stay, scripts go.
 */
@Pipe({ name: 'safeHtml' })
export class SafeHtmlPipe implements PipeTransform {
  private readonly sanitizer = inject(DomSanitizer);

  transform(markup: string | null | undefined, kept: KeptMarkup = 'all'): SafeHtml {
    const text = markup ?? '';
    const clean = kept === 'all' ? cleanMarkup : cleanMentions;
    // Long lists are mostly plain texts, which open no element: a slow phone needn't read them twice.
    return this.sanitizer.bypassSecurityTrustHtml(text.includes('<') ? clean(text) : text);
  }
}

/** Reads its rules once: for each text anew, that would take longer than the text itself. */
function createCleaner(rules: Config): (markup: string) => Element | null {
  const asElement = { RETURN_DOM: true } as const;
  let purifier: typeof DOMPurify | undefined;
  return (markup) => {
    if (!purifier) {
      purifier = DOMPurify();
      purifier.setConfig({ ...rules, ...asElement });
    }
    return purifier.sanitize(markup, asElement);
  };
}

const keepMentions = createCleaner({
  ALLOWED_TAGS: ['strong'],
  ALLOWED_ATTR: ['class', 'data-mention-id'],
  ALLOW_DATA_ATTR: false,
  ALLOW_ARIA_ATTR: false,
});
const keepContent = createCleaner({
  ADD_TAGS: ['iframe'],
  ADD_ATTR: ['allow', 'allowfullscreen', 'frameborder', 'referrerpolicy', 'target'],
  // An id or a name adds a variable to the window: "Capacitor" would pass for a phone's shell.
  FORBID_ATTR: ['id', 'name', 'srcdoc'],
  FORBID_TAGS: ['form', 'input', 'button', 'textarea', 'select', 'style'],
});

function cleanMentions(text: string): string {
  const openedNowhere = /<(?![^<>]*>)/g; // "2<b" begins no tag
  const body = keepMentions(text.replace(openedNowhere, '&lt;'));
  if (!body) return '';
  for (const element of body.querySelectorAll(`strong:not(${MENTION})`))
    element.replaceWith(...element.childNodes);
  linkMentions(body);
  return body.innerHTML;
}

function cleanMarkup(markup: string): string {
  const body = keepContent(markup);
  if (!body) return ''; // a frameset takes the place of the body
  for (const frame of body.querySelectorAll('iframe')) {
    const address = frame.getAttribute('src') ?? '';
    if (!/^https:\/\//i.test(address) || leadsHome(address)) frame.remove();
    // What the user has allowed the app, such a frame could do without asking.
    if (/camera|capture|clipboard-read|geolocation|microphone/i.test(frame.getAttribute('allow') ?? ''))
      frame.removeAttribute('allow');
  }
  for (const link of body.querySelectorAll('a')) {
    const address = link.getAttribute('href');
    if (address) link.setAttribute('href', completeAddress(address));
    // What leads out of the app opens beside it. A link within a drawing has no host to be read.
    if (!['', location.host].includes(link.host)) link.setAttribute('target', '_blank');
  }
  for (const link of body.querySelectorAll('[target]')) {
    const wishes = link.getAttribute('rel')?.match(/noreferrer|nofollow/g) ?? [];
    link.setAttribute('rel', ['noopener', ...wishes].join(' '));
  }
  linkMentions(body);
  return body.innerHTML;
}

/** Framed, a page of the app would take its user's taps for whoever wrote the text, and show that text once more. */
function leadsHome(address: string): boolean {
  const link = document.createElement('a'); // reads the address as a frame does
  link.href = address;
  const nameHost = ({ hostname }: { hostname: string }) => hostname.replace(/\.$/, ''); // the root's dot
  return nameHost(link) === nameHost(location);
}

/** The feed has them lead to the colleagues' profiles: the keyboard stops there too. */
function linkMentions(body: Element): void {
  for (const mention of body.querySelectorAll(MENTION)) {
    mention.setAttribute('role', 'link');
    mention.setAttribute('tabindex', '0');
  }
}
