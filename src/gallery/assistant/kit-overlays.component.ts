import { OverlayRef } from '@angular/cdk/overlay';
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import {
  AssistantToastComponent,
  DialogComponent,
  MainButtonComponent,
  ModalService,
  PillButtonComponent,
  ToastService,
  TooltipDirective,
} from '../../assistant/kit';
import { CdkOverlayContainerDirective } from '../../assistant/kit/overlay/cdk-overlay-container.directive';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-sample-dialog',
  imports: [DialogComponent, MainButtonComponent],
  template: `
    <qzv-ai-dialog title="Microphone permission required" iconName="Microphone" (closeDialog)="close()">
      <p body>You have to manually allow the use of the microphone in your browser settings</p>
      <qzv-ai-main-button action text="Accept" (click)="close()" />
    </qzv-ai-dialog>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class SampleDialogComponent {
  private readonly overlay = inject(OverlayRef, { optional: true });

  protected close(): void {
    this.overlay?.detach();
  }
}

@Component({
  selector: 'gallery-kit-overlays',
  imports: [
    AssistantToastComponent,
    CdkOverlayContainerDirective,
    ExampleComponent,
    MainButtonComponent,
    PillButtonComponent,
    SampleDialogComponent,
    TooltipDirective,
  ],
  template: `
    <gallery-example name="Toast">
      <div class="row">
        <qzv-ai-main-button text="Success" (click)="toasts.openSuccess('', 'Copied to clipboard')" />
        <qzv-ai-main-button text="Warning" (click)="toasts.openWarning('Almost full', long)" />
        <qzv-ai-main-button text="Error" (click)="toasts.openError('Microphone busy', busy)" />
      </div>
      <qzv-ai-toast description="Copied to clipboard" />
      <qzv-ai-toast type="warning" title="Almost full" [description]="long" />
      <qzv-ai-toast type="error" title="Microphone busy" [description]="busy" />
    </gallery-example>
    <gallery-example name="Dialog">
      <qzv-ai-main-button text="Open" (click)="openDialog()" />
      <gallery-sample-dialog />
    </gallery-example>
    <gallery-example name="Dialogs open in the panel that lives">
      @for (panel of ['first', 'second']; track panel) {
        <qzv-ai-pill-button
          theme="staple"
          [text]="(openPanels().includes(panel) ? 'Close the ' : 'Open the ') + panel"
          (click)="toggle(panel)"
        />
      }
      @for (panel of openPanels(); track panel) {
        <div class="row grey" qzvAiCdkOverlayContainer>
          The {{ panel }} panel
          <qzv-ai-main-button text="Open" (click)="openDialog()" />
        </div>
      }
    </gallery-example>
    <gallery-example name="Tooltip">
      <button type="button" qzvAiTooltip tooltipMsg="Not useful">One line</button>
      <button type="button" qzvAiTooltip [tooltipMsg]="['Closing the bar', 'Keys and alarms'].join('<br/>')">
        Several lines
      </button>
    </gallery-example>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KitOverlaysComponent {
  private readonly modals = inject(ModalService);
  protected readonly toasts = inject(ToastService);
  protected readonly openPanels = signal<string[]>([]);
  protected readonly long = 'This conversation is long. Start a new one soon.';
  protected readonly busy = 'The microphone is currently being used in another chat';

  protected openDialog(): void {
    this.modals.openModal(SampleDialogComponent);
  }

  protected toggle(panel: string): void {
    this.openPanels.update((panels) =>
      panels.includes(panel) ? panels.filter((other) => other !== panel) : [...panels, panel],
    );
  }
}
