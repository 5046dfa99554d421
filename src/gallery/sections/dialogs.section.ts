import { JsonPipe, NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, Injector, inject, signal } from '@angular/core';
import { MasterModalType, ModalContent, ModalRef, OrvelModalService, PopUpModalType } from '@app/ui';
import { ButtonComponent, MasterModalComponent, ModalPopUpContainerComponent } from '@app/ui/components';
import { ExampleComponent } from '../example.component';

const CONFIRMATIONS: MasterModalType[] = [
  'noticeboard-sign-off',
  'noticeboard-sign-off-required',
  'workbook-submit',
  'book-training-session',
  'goal-sign-off',
  'questions-survey',
  'confirm-delete',
  'appraisal-save',
  'lose-progress',
  'confirm-forum-post-delete',
];
const FRAMES: PopUpModalType[] = ['info', 'action', 'custom', 'postRecognitionSurvey', 'validateEvaluation'];

@Component({
  selector: 'gallery-sample-modal',
  imports: [ButtonComponent, ModalPopUpContainerComponent],
  template: `
    <orvel-modal-pop-up-container [type]="sampleType" (runSurvey)="close('survey')">
      <h2>Thank you, Lucía</h2>
      <p>Your recognition is on its way to Marco and Mei.</p>
      <orvel-button buttons [style]="'secondary'" (click)="close('custom')">A button of its own</orvel-button>
    </orvel-modal-pop-up-container>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class SampleModalComponent extends ModalPopUpContainerComponent {
  protected readonly sampleType = this.ref.data as PopUpModalType;
}

@Component({
  selector: 'gallery-dialogs',
  imports: [ButtonComponent, ExampleComponent, JsonPipe, NgComponentOutlet],
  template: `
    <gallery-example name="Contents, opened">
      <orvel-button (click)="open('The kitchen closes at <b>22:30</b>.<br>Last orders at 22:00.')">
        A text
      </orvel-button>
      <orvel-button (click)="open(template)">A template</orvel-button>
      <orvel-button (click)="open(loadSlowly(), 'info')">A component, loaded slowly</orvel-button>
      <orvel-button (click)="open(sampleModal, 'action', false)">Closed by its buttons only</orvel-button>
      <output>{{ answer() | json }}</output>
      <ng-template #template let-close="close">
        <div class="template">
          <h2>How was your shift?</h2>
          <orvel-button [style]="'secondary'" (click)="close('good')">Good</orvel-button>
          <orvel-button [style]="'secondary'" (click)="close('busy')">Busy</orvel-button>
        </div>
      </ng-template>
    </gallery-example>
    <gallery-example class="wide" name="Types: every button opens the real dialog">
      @for (preview of previews; track preview.type) {
        <figure>
          <figcaption>{{ preview.type }}</figcaption>
          <div class="dialog">
            <ng-container *ngComponentOutlet="preview.component; injector: preview.injector" />
          </div>
        </figure>
      }
    </gallery-example>
  `,
  styles: `
    figure {
      display: grid;
      gap: var(--orvel-space-8);
      align-self: start;
      max-width: 100%;
    }

    .dialog {
      border-radius: var(--orvel-radius-sheet);
      box-shadow: var(--orvel-shadow-3);

      @media (width < 992px) {
        margin-inline: calc(-1 * var(--orvel-space-24)); // nearly as wide as the real one
      }
    }

    .template {
      display: grid;
      gap: var(--orvel-space-16);
      padding: var(--orvel-space-32);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class DialogsSection {
  private readonly injector = inject(Injector);
  private readonly modal = inject(OrvelModalService);

  protected readonly answer = signal<unknown>(undefined);
  protected readonly sampleModal = SampleModalComponent;
  protected readonly previews = [
    ...CONFIRMATIONS.map((type) => this.preview(MasterModalComponent, type)),
    ...FRAMES.map((type) => this.preview(SampleModalComponent, type)),
  ];

  protected open(content: ModalContent, data?: unknown, backdropClose?: boolean): void {
    this.modal.open(content, data, backdropClose).afterClosed$.subscribe((answer) => this.answer.set(answer));
  }

  protected loadSlowly(): ModalContent {
    return new Promise((resolve) => setTimeout(() => resolve(SampleModalComponent), 2000));
  }

  private preview(component: typeof ModalPopUpContainerComponent, type: PopUpModalType) {
    const ref = { data: type, closeRef: () => this.open(component, type) } as unknown as ModalRef;
    return { type, component, injector: this.modal.createInjector(ref, this.injector) };
  }
}
