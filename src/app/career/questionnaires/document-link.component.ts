import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { FileLink, OutsideAddressService } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';

/** A document that helps with an answer. */
@Component({
  selector: 'orvel-document-link',
  imports: [OrvelIconComponent],
  template: `
    <button type="button" (click)="open()">
      <orvel-icon icon="archive" />
      <span>{{ caption() }} {{ file().name }}</span>
    </button>
  `,
  styles: `
    :host {
      display: block;
    }

    button {
      display: flex;
      align-items: center;
      gap: var(--orvel-space-12);
      min-height: 4.4rem;
      color: var(--orvel-color-brand-text);
      font: var(--orvel-text-label);
      text-align: start;
    }

    span {
      min-width: 0;
      overflow-wrap: anywhere;
      text-decoration: underline;
      text-decoration-color: var(--orvel-color-brand-200);
      text-underline-offset: 4px;
    }

    button:hover span {
      text-decoration-color: currentColor;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DocumentLinkComponent {
  private readonly outsideAddressService = inject(OutsideAddressService);

  readonly file = input.required<FileLink>();
  readonly caption = input('');

  protected open(): void {
    void this.outsideAddressService.open(this.file().url);
  }
}
