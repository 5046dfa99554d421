import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ModalRef } from '@app/ui';
import { ButtonComponent, ModalPopUpContainerComponent, OrvelIconComponent } from '@app/ui/components';

/** The app is of little use without its user, so nothing but an answer closes this. */
@Component({
  selector: 'orvel-modal-no-connection-error',
  imports: [ButtonComponent, I18nPipe, ModalPopUpContainerComponent, OrvelIconComponent],
  template: `
    <orvel-modal-pop-up-container
      type="custom"
      data-testid="modal-no-connection-error"
      [hideCloseButton]="true"
    >
      <div class="body">
        <orvel-icon type="filled" icon="wifi-off" />
        <h2>{{ 'error.no-connection-title' | i18n }}</h2>
        <p>{{ 'error.no-connecton-message' | i18n }}</p>
      </div>
      <ng-container buttons>
        <orvel-button [style]="'secondary'" size="small" (click)="modalRef.closeRef('logout')">
          {{ 'menu.log-out' | i18n }}
        </orvel-button>
        <orvel-button size="small" (click)="modalRef.closeRef('restart')">
          {{ 'common.try-again' | i18n }}
        </orvel-button>
      </ng-container>
    </orvel-modal-pop-up-container>
  `,
  styles: `
    .body {
      display: grid;
      justify-items: center;
      gap: var(--orvel-space-12);
      text-align: center;
    }

    orvel-icon {
      --orvel-icon-background: var(--orvel-color-brand-100);
      --orvel-icon-boarder-radius: 50%;
      --orvel-icon-color: var(--orvel-color-brand-text);
      --orvel-icon-font-size: 52px;
      --orvel-icon-size: 92px;
    }

    p {
      max-width: 42ch;
      font: var(--orvel-text-reading);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NoConnectionErrorModalComponent {
  protected readonly modalRef = inject<ModalRef<null, 'restart' | 'logout'>>(ModalRef);
}
