import { ChangeDetectionStrategy, Component } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ModalPopUpContainerComponent, OrvelIconComponent } from '@app/ui/components';

/** Asks the manager before the feedback goes to the colleague. Closes with true for a yes. */
@Component({
  selector: 'orvel-evaluation-validate-modal',
  imports: [I18nPipe, ModalPopUpContainerComponent, OrvelIconComponent],
  template: `
    <orvel-modal-pop-up-container class="master-modal" type="validateEvaluation">
      <orvel-icon type="filled" icon="send" />
      <h2>{{ 'evaluation.submit.validate.title' | i18n }}</h2>
      <p>{{ 'evaluation.submit.validate.subtitle' | i18n }}</p>
    </orvel-modal-pop-up-container>
  `,
  styleUrl: '../../../../styles/dialog-icon.scss',
  styles: `
    orvel-icon {
      --orvel-icon-size: 8rem;
      --orvel-icon-font-size: 4rem;
      --orvel-icon-boarder-radius: 50%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EvaluationValidateModalComponent {}
