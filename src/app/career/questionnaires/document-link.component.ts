import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { FileLink, OutsideAddressService } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';

/** A document that helps with an answer. */
@Component({
  selector: 'orvel-document-link',
  imports: [NgTemplateOutlet, OrvelIconComponent],
  template: `
    @if (file().url; as address) {
      <button type="button" (click)="open(address)"><ng-container [ngTemplateOutlet]="content" /></button>
    } @else {
      <p><ng-container [ngTemplateOutlet]="content" /></p>
    }
    <ng-template #content>
      <orvel-icon icon="archive" />
      <span>{{ caption() }} {{ file().name }}</span>
    </ng-template>
  `,
  styles: `
    :host {
      display: block;
    }

    button,
    p {
      display: flex;
      align-items: center;
      gap: var(--orvel-space-12);
      min-height: 4.4rem;
      font: var(--orvel-text-label);
      text-align: start;
    }

    button {
      color: var(--orvel-color-brand-text);
    }

    span {
      min-width: 0;
      overflow-wrap: anywhere;
    }

    button span {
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

  protected open(address: string): void {
    void this.outsideAddressService.open(address);
  }
}
