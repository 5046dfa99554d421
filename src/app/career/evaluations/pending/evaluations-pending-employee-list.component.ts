import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterNextRender,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { CaptionPipe, I18nPipe, onStepBack } from '@app/core';
import { OrvelActionButtonComponent, OrvelInputComponent, SkeletonComponent } from '@app/ui/components';
import { CompanyUser, PagedList } from '@app/widgets';
import { EmptyStateComponent, LoadingComponent, ResultCountComponent } from '@app/widgets/components';
import { debounceTime } from 'rxjs';
import { EvaluationsInfoComponent } from '../display/evaluations-info.component';
import { AvailableEvaluation } from '../evaluations.models';
import { EvaluationsService } from '../evaluations.service';

const TYPING_PAUSE_MS = 1000;

/** The colleagues whom the user can evaluate. */
@Component({
  selector: 'orvel-evaluations-pending-employee-list',
  imports: [
    CaptionPipe,
    EmptyStateComponent,
    EvaluationsInfoComponent,
    I18nPipe,
    LoadingComponent,
    OrvelActionButtonComponent,
    OrvelInputComponent,
    ReactiveFormsModule,
    ResultCountComponent,
    SkeletonComponent,
  ],
  templateUrl: './evaluations-pending-employee-list.component.html',
  styleUrls: ['../panel/rows.scss', './evaluations-pending-employee-list.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EvaluationsPendingEmployeeListComponent {
  private readonly evaluationsService = inject(EvaluationsService);

  readonly evaluation = input.required<AvailableEvaluation>();
  readonly goBackToList = output();

  private readonly head = viewChild.required<ElementRef<HTMLElement>>('head');

  protected readonly search = new FormControl('', { nonNullable: true });
  protected readonly searchTerm = toSignal(this.search.valueChanges.pipe(debounceTime(TYPING_PAUSE_MS)), {
    initialValue: '',
  });
  protected readonly employees = new PagedList((page) =>
    this.evaluationsService.getEvaluationEmployeesList(this.evaluation().id, page, this.searchTerm()),
  ).fillTo(10);

  constructor() {
    onStepBack(() => this.goBackToList.emit());
    // The button that led here may have been far down its list, and has gone with the focus.
    afterNextRender(() => this.head().nativeElement.focus());
  }

  protected evaluateEmployee(employee: CompanyUser): void {
    this.evaluationsService.openEvaluationPeriodDrawer(this.evaluation(), employee);
  }
}
