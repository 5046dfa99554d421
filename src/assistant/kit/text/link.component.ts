import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { BlockedDirective } from '../buttons/blocked.directive';

/** Looks like a link. Where it leads is its caller's affair, who listens for clicks on the element. */
@Component({
  selector: 'qzv-ai-link',
  imports: [BlockedDirective],
  template: `
    <button type="button" role="link" [qzvAiBlocked]="disabled()">
      <ng-content select="qzv-ai-icon[left]" />
      <span [attr.data-url]="url()">{{ text() }}</span>
      <ng-content select="qzv-ai-icon[right]" />
    </button>
  `,
  styleUrl: './link.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.--disabled]': 'disabled()' },
})
export class LinkComponent {
  readonly text = input('');
  readonly url = input<string>();
  readonly disabled = input(false);
}
