import { ChangeDetectionStrategy, Component, inject, output } from '@angular/core';
import { I18nPipe, injectOpenedNotification } from '@app/core';
import { OrvelIconComponent, SkeletonComponent } from '@app/ui/components';
import { PagedList } from '@app/widgets';
import { EmptyStateComponent, LoadingComponent } from '@app/widgets/components';
import { AvailableEvaluation } from '../evaluations.models';
import { EvaluationsService } from '../evaluations.service';

/** What the user can evaluate colleagues in. */
@Component({
  selector: 'orvel-evaluations-pending-list',
  imports: [EmptyStateComponent, I18nPipe, LoadingComponent, OrvelIconComponent, SkeletonComponent],
  template: `
    @if (evaluations.isEmpty()) {
      <orvel-empty-state imageUrl="/assets/images/shared/empty-state/empty-state-evaluations.png" />
    }
    <ul>
      @for (evaluation of evaluations.items(); track evaluation.id) {
        <li>
          <h3>{{ evaluation.name }}</h3>
          <button type="button" class="hit-area" (click)="openEvaluationEmployeeList.emit(evaluation)">
            {{ 'evaluation.evaluate-coworkers' | i18n }}
            <span class="visually-hidden">{{ evaluation.name }}</span>
            <orvel-icon icon="arrow-right" />
          </button>
        </li>
      }
    </ul>
    <orvel-loading [of]="evaluations"><orvel-skeleton /></orvel-loading>
  `,
  styleUrl: '../panel/rows.scss',
  styles: `
    ul {
      padding-inline: 16px;
    }

    li {
      padding-block: var(--orvel-space-16) var(--orvel-space-8);
      overflow-wrap: anywhere;
    }

    button {
      --orvel-icon-font-size: 1.6rem;

      display: flex;
      align-items: center;
      gap: 0.6rem;
      min-height: 4rem;
      color: var(--orvel-color-brand-text);
      font: var(--orvel-text-label);

      &:hover {
        text-decoration: underline;
        text-underline-offset: 4px;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EvaluationsPendingListComponent {
  private readonly evaluationsService = inject(EvaluationsService);

  readonly openEvaluationEmployeeList = output<AvailableEvaluation>();

  private readonly openedNotification = injectOpenedNotification();

  protected readonly evaluations = new PagedList((page) => {
    this.openedNotification(); // it may be about a new one
    return this.evaluationsService.getAvailableEvaluationsList(page);
  }).fillTo(10);
}
