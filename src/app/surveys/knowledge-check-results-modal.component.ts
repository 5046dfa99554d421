import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ModalRef } from '@app/ui';
import { ButtonComponent, ModalPopUpContainerComponent, OrvelIconComponent } from '@app/ui/components';
import { KnowledgeCheckResult } from './block/survey-block.models';

/** The score of a knowledge check. Closes with true when the user wants to try again. */
@Component({
  selector: 'orvel-knowledge-check-results-modal',
  imports: [ButtonComponent, I18nPipe, ModalPopUpContainerComponent, OrvelIconComponent],
  template: `
    <orvel-modal-pop-up-container type="custom">
      <div class="body" [class.body--failed]="!hasPassed">
        @if (hasPassed) {
          <img alt="" width="240" height="160" src="/assets/images/shared/congrats.png" />
          <h2>{{ 'common.congratulations' | i18n }}</h2>
          <p>{{ 'collection.modal.success-message' | i18n: { value: result.percentage } }}</p>
        } @else {
          <img alt="" width="240" height="160" src="/assets/images/shared/fail.png" />
          <h2>{{ 'collections.modal.better-luck-next-time' | i18n }}</h2>
          <p>{{ 'collection.modal.fail-message' | i18n }}</p>
        }
        <div class="scores">
          <p class="score">
            <b><orvel-icon icon="kpi-1" /> {{ result.percentage }}</b>
            {{ 'common.your-score' | i18n }}
          </p>
          <p class="score">
            <b>{{ result.correctAnswers }}</b>
            {{ 'common.your-score' | i18n }}
          </p>
        </div>
      </div>
      <ng-container buttons>
        @if (!hasPassed) {
          <orvel-button [style]="'cancel'" (click)="modalRef.closeRef()">
            {{ 'common.close' | i18n }}
          </orvel-button>
        }
        <orvel-button (click)="modalRef.closeRef(!hasPassed)">
          {{ (hasPassed ? 'common.ok' : 'common.try-again') | i18n }}
        </orvel-button>
      </ng-container>
    </orvel-modal-pop-up-container>
  `,
  styles: `
    .body {
      --tone: var(--orvel-color-success-400);
      --tint: var(--orvel-color-success-100);

      display: grid;
      justify-items: center;
      gap: var(--orvel-space-8);
    }

    .body--failed {
      --tone: var(--orvel-color-error-400);
      --tint: var(--orvel-color-error-100);
    }

    .scores {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: var(--orvel-space-12);
      width: 100%;
      max-width: 36rem;
      margin-top: var(--orvel-space-16);
    }

    .score {
      display: grid;
      align-content: center;
      justify-items: center;
      min-height: 7.6rem;
      padding: var(--orvel-space-12);
      border-radius: var(--orvel-radius-card);
      background: var(--tint);
      color: var(--tone);
      font: var(--orvel-text-body-small);
    }

    b {
      display: flex;
      align-items: center;
      gap: 6px;
      font: var(--orvel-text-figure);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KnowledgeCheckResultsModalComponent {
  protected readonly modalRef = inject<ModalRef<KnowledgeCheckResult, boolean>>(ModalRef);
  protected readonly result = this.modalRef.data;
  protected readonly hasPassed = this.result.result === 'pass';
}
