import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelModalService } from '@app/ui';
import { ButtonComponent, OrvelIconComponent } from '@app/ui/components';

/** What can be done with the answers to a questionnaire. */
@Component({
  selector: 'orvel-questionnaire-menu',
  imports: [ButtonComponent, I18nPipe, OrvelIconComponent],
  template: `
    @if (signOffEnabled()) {
      <orvel-button [disabled]="disabled()" (click)="confirmSignOff()">{{
        'common.submit' | i18n
      }}</orvel-button>
    }
    @if (requestReviewEnabled()) {
      <orvel-button [style]="'secondary'" [disabled]="disabled()" (click)="requestReview.emit()">
        {{ 'questionnaire.request-review' | i18n }}
      </orvel-button>
    }
    <orvel-button [style]="'secondary'" [disabled]="disabled()" (click)="saveProgress.emit()">
      <orvel-icon icon="save" />
      {{ 'common.save-progress' | i18n }}
    </orvel-button>
  `,
  styleUrl: './questionnaire-menu.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class QuestionnaireMenuComponent {
  private readonly modalService = inject(OrvelModalService);

  readonly signOffEnabled = input(true);
  readonly requestReviewEnabled = input(false);
  readonly disabled = input(false);
  readonly signoff = output();
  readonly saveProgress = output();
  readonly requestReview = output();

  protected confirmSignOff(): void {
    this.modalService.confirm('workbook-submit').subscribe(() => this.signoff.emit());
  }
}
