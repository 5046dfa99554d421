import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { SafeHtmlPipe } from '@app/widgets';

/** A component of its own, because phones don't show it: they needn't fetch what cleans its markup. */
@Component({
  selector: 'orvel-pinned-post-preview',
  imports: [SafeHtmlPipe],
  template: `<div class="three-lines without-pictures" [innerHTML]="markup() | safeHtml"></div>`,
  styles: `
    div {
      max-width: 56ch;
      max-height: 7.2rem; /* a picture in it counts as one line, however tall it is */
      contain: paint; /* and nothing in it can be placed over the page */
      font: var(--orvel-text-reading);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PinnedPostPreviewComponent {
  readonly markup = input<string | null>();
}
