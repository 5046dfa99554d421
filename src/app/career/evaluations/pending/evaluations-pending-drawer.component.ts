import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { I18nPipe, OrvelDatePipe } from '@app/core';
import { CompanyService, SurveyType } from '@app/surveys';
import {
  AvatarComponent,
  CustomSelectComponent,
  CustomSelectOptionComponent,
  DrawerComponent,
  DrawerFormComponent,
} from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, InfoPanelComponent, LoadingComponent } from '@app/widgets/components';
import { EvaluationPeriodSelection } from '../evaluations.models';
import { EvaluationsService } from '../evaluations.service';

/** The last step before the questions: for which period the user evaluates the colleague. */
@Component({
  selector: 'orvel-evaluations-pending-drawer',
  imports: [
    AvatarComponent,
    CustomSelectComponent,
    CustomSelectOptionComponent,
    DrawerComponent,
    DrawerFormComponent,
    EmptyStateComponent,
    I18nPipe,
    InfoPanelComponent,
    LoadingComponent,
    OrvelDatePipe,
    ReactiveFormsModule,
  ],
  templateUrl: './evaluations-pending-drawer.component.html',
  styleUrls: ['../../../../styles/captioned-fields.scss', './evaluations-pending-drawer.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EvaluationsPendingDrawerComponent {
  private readonly companyService = inject(CompanyService);
  private readonly evaluationsService = inject(EvaluationsService);

  readonly selectedPeriod = input.required<EvaluationPeriodSelection>();
  readonly onClose = output();

  protected readonly period = new FormControl<number | null>(null, Validators.required);
  protected readonly periods = new Loaded(() => {
    const { employee, evaluation } = this.selectedPeriod();
    return this.evaluationsService.getEvaluationPeriodList(evaluation.id, employee.id);
  });

  protected openEvaluation(): void {
    const period = this.periods.value()?.find(({ id }) => id === this.period.value);
    if (!period) return;
    const { employee, evaluation } = this.selectedPeriod();
    this.onClose.emit();
    this.companyService.openSurveyDrawer(
      evaluation.id,
      SurveyType.Evaluation,
      period.firstBlockId,
      evaluation.name,
      0,
      employee.id,
      period.id,
    );
  }
}
