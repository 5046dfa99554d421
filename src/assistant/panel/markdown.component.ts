import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  computed,
  inject,
  input,
} from '@angular/core';
import { MarkdownConverter } from '../conversation/markdown-converter';
import { openScreen } from './open-screen';

/** Shows a text that may still be growing. What stands above its last block stays as it is. */
@Component({
  selector: 'qzv-ai-markdown',
  template: `
    @for (part of parts(); track $index) {
      <div [innerHTML]="part"></div>
    }
  `,
  styleUrl: './markdown.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '(click)': 'follow($event)' },
})
export class MarkdownComponent {
  readonly text = input.required<string>();
  private readonly converter = new MarkdownConverter();
  protected readonly parts = computed(() => this.converter.markdownToHtml(this.text()));

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Keys scroll what has the focus, and Safari gives that to nothing by itself.
    afterRenderEffect(() => {
      if (!this.parts().length) return;
      for (const part of host.querySelectorAll('table, pre'))
        if (part.scrollWidth > part.clientWidth) part.setAttribute('tabindex', '0');
    });
  }

  /** Nothing that the page holds may go with it: other sites get a window of their own. */
  protected follow(event: MouseEvent): void {
    const link = (event.target as Element).closest('a');
    if (!link) return;
    if (link.origin !== location.origin) Object.assign(link, { target: '_blank', rel: 'noopener' });
    else if (!event.ctrlKey && !event.metaKey && !event.shiftKey) {
      event.preventDefault();
      openScreen(link, link.href);
    }
  }
}
