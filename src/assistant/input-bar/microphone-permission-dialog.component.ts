import { OverlayRef } from '@angular/cdk/overlay';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { MainButtonComponent } from '../kit/buttons/main-button.component';
import { DialogComponent } from '../kit/containers/dialog.component';

@Component({
  selector: 'qzv-ai-microphone-permission-dialog',
  imports: [DialogComponent, MainButtonComponent, TranslatePipe],
  template: `
    <qzv-ai-dialog
      iconName="Microphone"
      [title]="'dialog.microphone_permission.title' | translate"
      (closeDialog)="close($event)"
    >
      <p body>{{ 'dialog.microphone_permission.body' | translate }}</p>
      <qzv-ai-main-button action [text]="'globals.accept' | translate" (click)="close($event)" />
    </qzv-ai-dialog>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MicrophonePermissionDialogComponent {
  private readonly overlay = inject(OverlayRef);

  /** The page behind must not take it for a click of its own. */
  protected close(click: Event): void {
    click.stopPropagation();
    this.overlay.detach();
  }
}
