import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { EvaluationRole } from '@app/surveys';
import { SkeletonComponent } from '@app/ui/components';
import { PagedList } from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { EvaluationsInfoComponent } from '../display/evaluations-info.component';
import { EvaluationDetails } from '../evaluations.models';

/** Evaluations below each other, in which the user has the same part. */
@Component({
  selector: 'orvel-evaluation-list',
  imports: [EvaluationsInfoComponent, LoadingComponent, SkeletonComponent],
  template: `
    @if (of().value()) {
      <ul>
        @for (evaluation of of().items(); track evaluation.id) {
          @let colleague = isReceived() ? evaluation.evaluator : evaluation.employee;
          <li>
            <orvel-evaluations-info
              [id]="evaluation.id"
              [type]="role()"
              [title]="evaluation.name"
              [result]="evaluation.result"
              [startDate]="evaluation.period.startDate"
              [endDate]="evaluation.period.endDate"
              [avatarUrl]="colleague?.avatarUrl"
              [avatarInitials]="colleague?.initials"
              [evaluatorName]="isManager() ? evaluation.evaluator?.name : undefined"
              [name]="colleague?.name"
              [jobTitle]="colleague?.jobTitle"
              [companyName]="colleague?.company"
            />
          </li>
        }
      </ul>
      <orvel-loading [of]="of()" />
    } @else {
      <orvel-loading [of]="of()"><orvel-skeleton /></orvel-loading>
    }
  `,
  styleUrl: './rows.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EvaluationListComponent {
  readonly of = input.required<PagedList<EvaluationDetails>>();
  readonly role = input.required<EvaluationRole>();

  protected readonly isReceived = computed(() => this.role() === EvaluationRole.Evaluated);
  protected readonly isManager = computed(() => this.role() === EvaluationRole.Manager);
}
