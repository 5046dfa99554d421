import { ChangeDetectionStrategy, Component, effect, inject, input, signal, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { PushNotificationService, forgetParameters } from '@app/core';
import { EvaluationRole } from '@app/surveys';
import { CareerSection } from '@app/ui';
import { PageComponent } from '@app/widgets/components';
import { CareerHeaderComponent } from '../../career-header.component';
import { EvaluationsDrawerComponent } from '../drawer/evaluations-drawer.component';
import { EvaluationPeriodSelection } from '../evaluations.models';
import { EvaluationsService } from '../evaluations.service';
import { EvaluationsPanelComponent } from '../panel/evaluations-panel.component';
import { EvaluationsPendingDrawerComponent } from '../pending/evaluations-pending-drawer.component';
import { EvaluationResultsComponent } from './evaluation-results.component';

/** What colleagues think of the user, and the user of them. */
@Component({
  selector: 'orvel-evaluations-overview',
  imports: [
    CareerHeaderComponent,
    EvaluationResultsComponent,
    EvaluationsDrawerComponent,
    EvaluationsPanelComponent,
    EvaluationsPendingDrawerComponent,
    PageComponent,
  ],
  templateUrl: './evaluations-overview.component.html',
  styleUrl: './evaluations-overview.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EvaluationsOverviewComponent {
  private readonly evaluationsService = inject(EvaluationsService);
  private readonly router = inject(Router);

  /** What notifications open: a tab of the panel, and an evaluation that the user has received. */
  readonly tab = input<string>();
  readonly evaluatedId = input(0, { transform: (id?: string) => Number(id) || 0 });

  protected readonly section = CareerSection.Evaluations;
  protected readonly selectedEvaluationPeriod = signal<EvaluationPeriodSelection | undefined>(undefined);

  constructor() {
    this.evaluationsService.EvaluationPeriodDrawerToggled.pipe(takeUntilDestroyed()).subscribe((selection) =>
      this.selectedEvaluationPeriod.set(selection),
    );
    inject(PushNotificationService)
      .forceCloseDrawer$.pipe(takeUntilDestroyed())
      .subscribe(() => this.closeEvaluationPeriodDrawer());
    effect(() => {
      const id = this.evaluatedId();
      if (id && !this.router.currentNavigation()) untracked(() => this.openEvaluation(id));
    });
  }

  protected closeEvaluationPeriodDrawer(): void {
    this.selectedEvaluationPeriod.set(undefined);
  }

  private openEvaluation(id: number): void {
    this.evaluationsService.openDrawer(id, EvaluationRole.Evaluated);
    forgetParameters(this.router, 'evaluatedId');
  }
}
