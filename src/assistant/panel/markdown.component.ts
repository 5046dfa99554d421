import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { markdownToHtml } from '../conversation/markdown-to-html';

/** Shows a text that may still be growing. What stands above its last block stays as it is. */
@Component({
  selector: 'qzv-ai-markdown',
  template: `
    @for (block of blocks(); track $index) {
      <div [innerHTML]="block"></div>
    }
  `,
  styleUrl: './markdown.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '(click)': 'leaveOpen($event.target)' },
})
export class MarkdownComponent {
  readonly text = input.required<string>();
  protected readonly blocks = computed(() => markdownToHtml(this.text()));

  /** Other addresses would take the place of the page. */
  protected leaveOpen(target: EventTarget | null): void {
    const link = (target as Element).closest('a');
    if (link && link.origin !== location.origin) Object.assign(link, { target: '_blank', rel: 'noopener' });
  }
}
