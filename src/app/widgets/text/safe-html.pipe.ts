import { Pipe, PipeTransform, inject } from '@angular/core';
import { DomSanitizer, SafeHtml } from '@angular/platform-browser';
import DOMPurify from 'dompurify';

/**
 * Markup that people have written in a service, ready for `innerHTML`. Angular's own check would drop the videos and
 * the styles in it, so this one takes its place: formatting, pictures, links and https frames stay, scripts go.
 */
@Pipe({ name: 'safeHtml' })
export class SafeHtmlPipe implements PipeTransform {
  private readonly sanitizer = inject(DomSanitizer);

  transform(markup: string | null | undefined): SafeHtml {
    return this.sanitizer.bypassSecurityTrustHtml(cleanMarkup(markup ?? ''));
  }
}

function cleanMarkup(markup: string): string {
  const body = DOMPurify.sanitize(markup, {
    ADD_TAGS: ['iframe'],
    ADD_ATTR: ['allow', 'allowfullscreen', 'frameborder', 'referrerpolicy', 'target'],
    FORBID_ATTR: ['srcdoc'],
    FORBID_TAGS: ['form', 'input', 'button', 'textarea', 'select', 'style'],
    RETURN_DOM: true,
  });
  if (!body) return ''; // a frameset takes the place of the body
  for (const frame of body.querySelectorAll('iframe'))
    if (!/^https:\/\//i.test(frame.getAttribute('src') ?? '')) frame.remove();
  for (const link of body.querySelectorAll('[target]')) link.setAttribute('rel', 'noopener');
  return body.innerHTML;
}
