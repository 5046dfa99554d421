import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { I18nPipe } from '@app/core';
import { EvaluationRole } from '@app/surveys';
import { AvatarInfoComponent } from '@app/ui/components';
import { InfoPanelType } from '@app/widgets';
import { InfoPanelComponent } from '@app/widgets/components';
import { EvaluationNoteComponent } from '../display/evaluation-note.component';
import { Step, StepProgressComponent } from '../display/step-progress.component';
import { EvaluationDetails } from '../evaluations.models';

const STEPS: Step[] = [
  { title: 'evaluation.pending-review' },
  { title: 'evaluation.request-review', subtitle: 'common.optional' },
  { title: 'evaluation.validated-and-sent' },
];

interface Explanation {
  type: InfoPanelType;
  title?: string;
  body: string;
}

const SENT: Explanation = { type: InfoPanelType.Success, body: 'evaluation.validation-complete.body' };

/** What each step means for those who take part in it. */
const EXPLANATIONS: Partial<Record<EvaluationRole, Explanation[]>> = {
  [EvaluationRole.Manager]: [
    {
      type: InfoPanelType.Info,
      title: 'evaluation.pending-review',
      body: 'evaluation.pending.info.body',
    },
    {
      type: InfoPanelType.Info,
      title: 'evaluation.note-sent-to-evaluator.title',
      body: 'evaluation.note-sent-to-evaluator.body',
    },
    SENT,
  ],
  [EvaluationRole.Evaluator]: [
    {
      type: InfoPanelType.Info,
      title: 'evaluation.awaiting-manager-review.title',
      body: 'evaluation.awaiting-manager-review.body',
    },
    { type: InfoPanelType.Warning, body: 'evaluation.check-manager-notes.body' },
    SENT,
  ],
};

/** Where an evaluation stands on its way through the manager's hands, and who takes part. */
@Component({
  selector: 'orvel-evaluation-validation',
  imports: [
    AvatarInfoComponent,
    EvaluationNoteComponent,
    I18nPipe,
    InfoPanelComponent,
    StepProgressComponent,
  ],
  template: `
    <h3>{{ 'evaluation.validation' | i18n }}</h3>
    <orvel-step-progress [steps]="steps" [currentStep]="step()" [complete]="!evaluation().canEdit" />
    @if (explanation(); as panel) {
      <orvel-info-panel
        [type]="panel.type"
        [title]="panel.title && (panel.title | i18n)"
        [body]="panel.body | i18n"
      />
    }
    @for (party of parties(); track party.label) {
      @if (party.person; as person) {
        <div class="party">
          <h4>{{ party.label | i18n }}</h4>
          <orvel-avatar-info
            mode="thumbnail"
            [thumbnailUrl]="person.avatarUrl"
            [initials]="person.initials"
            [fullName]="person.name"
            [ocupation]="person.jobTitle"
            [businessUnit]="person.company"
            [hideStatus]="true"
          />
        </div>
      }
    }
    @if (evaluation().manager) {
      @for (note of evaluation().notes; track $index) {
        <orvel-evaluation-note [note]="note" />
      }
    }
  `,
  styles: `
    :host,
    .party {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--orvel-space-16);
    }

    .party {
      gap: var(--orvel-space-8);
    }

    orvel-info-panel {
      margin: 0;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EvaluationValidationComponent {
  readonly evaluation = input.required<EvaluationDetails>();
  readonly role = input.required<EvaluationRole>();
  readonly step = input.required<number>();

  protected readonly steps = STEPS;
  protected readonly explanation = computed(() => EXPLANATIONS[this.role()]?.[this.step()]);
  protected readonly parties = computed(() => {
    const { employee, evaluator, manager } = this.evaluation();
    return [
      { label: 'evaluation.evaluator', person: evaluator },
      { label: 'evaluation.evaluating', person: employee },
      { label: 'common.manager', person: manager },
    ];
  });
}
