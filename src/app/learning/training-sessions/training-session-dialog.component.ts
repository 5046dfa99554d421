import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ModalRef } from '@app/ui';
import {
  ButtonCancelComponent,
  ButtonComponent,
  ModalPopUpContainerComponent,
  OrvelIconComponent,
  OrvelSpinnerComponent,
} from '@app/ui/components';

/** The frame of the questions about a session. It stays until the answer to what it has sent is there. */
@Component({
  selector: 'orvel-training-session-dialog',
  imports: [
    ButtonCancelComponent,
    ButtonComponent,
    I18nPipe,
    ModalPopUpContainerComponent,
    OrvelIconComponent,
    OrvelSpinnerComponent,
  ],
  template: `
    <orvel-modal-pop-up-container type="custom" class="master-modal" [class.to-read]="!icon()">
      @if (icon()) {
        <orvel-icon type="filled" [icon]="icon()" />
      }
      <h2>{{ heading() | i18n }}</h2>
      <ng-content />
      <ng-container ngProjectAs="[buttons]">
        @if (canCancel()) {
          <orvel-button-cancel (click)="ref.leave()">{{ 'common.cancel' | i18n }}</orvel-button-cancel>
        }
        <orvel-button [disabled]="isIncomplete()" (click)="confirm.emit()">
          @if (isSending()) {
            <orvel-spinner mode="ring" />
          }
          {{ confirmText() | i18n }}
        </orvel-button>
      </ng-container>
    </orvel-modal-pop-up-container>
  `,
  styleUrl: './training-session-dialog.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TrainingSessionDialogComponent {
  protected readonly ref = inject(ModalRef);

  readonly icon = input<string>();
  readonly heading = input.required<string>();
  readonly confirmText = input('common.confirm');
  readonly canCancel = input(true);
  readonly isIncomplete = input(false);
  readonly isSending = input(false);
  readonly confirm = output();
}
