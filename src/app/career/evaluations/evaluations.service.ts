import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, PaginationReply, environment, toListPage } from '@app/core';
import { EvaluationDrawerService, EvaluationRole } from '@app/surveys';
import { CompanyUser, EmployeeMapper, EmployeeReply } from '@app/widgets';
import { Observable, Subject, map } from 'rxjs';
import {
  EvaluationDetailsMapper,
  EvaluationPeriodReply,
  EvaluationReply,
  EvaluationSummaryReply,
  toEvaluationPeriod,
  toEvaluationSummary,
} from './evaluation-details.mapper';
import {
  AvailableEvaluation,
  AvailableEvaluationsPage,
  EvaluationDetails,
  EvaluationEmployeesPage,
  EvaluationListType,
  EvaluationOverviewPage,
  EvaluationPeriodOption,
  EvaluationPeriodSelection,
  EvaluationsPage,
} from './evaluations.models';

interface PageReply<Reply> {
  evaluations: Reply[];
  pagination: PaginationReply;
}

interface PeriodsReply {
  periods: (EvaluationPeriodReply & { first_block_id: number })[];
}

interface EmployeesReply {
  employees?: EmployeeReply[] | null;
  pagination: PaginationReply;
}

/** What colleagues think of one another's work. Their questions and answers are a kind of survey. */
@Injectable({ providedIn: 'root' })
export class EvaluationsService {
  private readonly api = inject(ApiService);
  private readonly drawer = inject(EvaluationDrawerService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  // Each reaches whoever listens at that moment; nothing is kept for later.
  readonly evaluationsDrawerToggled = this.drawer.evaluationsDrawerToggled;
  readonly EvaluationPeriodDrawerToggled = new Subject<EvaluationPeriodSelection>();
  /** The user has sent an evaluation on as its manager. */
  readonly reloadReviewPanel = new Subject<void>();

  openDrawer(id: number, type: EvaluationRole): void {
    this.drawer.openDrawer(id, type);
  }

  openEvaluationPeriodDrawer(evaluation: AvailableEvaluation, employee: CompanyUser): void {
    this.EvaluationPeriodDrawerToggled.next({ evaluation, employee });
  }

  reloadReviews(): void {
    this.reloadReviewPanel.next();
  }

  getEvaluationOverviewList(page: number): Observable<EvaluationOverviewPage> {
    const url = this.api.engagement(environment.getEvaluationsOverviewApiEndpoint);
    return this.http
      .get<PageReply<EvaluationSummaryReply>>(url, { params: { page } })
      .pipe(
        map(({ evaluations, pagination }) =>
          toListPage(this.mapper.mapEach(evaluations, toEvaluationSummary), pagination),
        ),
      );
  }

  getEvaluationList(page: number, type: EvaluationListType): Observable<EvaluationsPage> {
    const url = this.api.engagement(environment.getEvaluationsApiEndpoint);
    return this.http
      .get<PageReply<EvaluationReply>>(url, { params: { page, type } })
      .pipe(
        map(({ evaluations, pagination }) =>
          toListPage(this.mapper.mapEach(evaluations, EvaluationDetailsMapper), pagination),
        ),
      );
  }

  getAvailableEvaluationsList(page: number): Observable<AvailableEvaluationsPage> {
    const url = this.api.engagement(environment.getAvailableEvaluationsApiEndpoint);
    return this.http
      .get<PageReply<AvailableEvaluation>>(url, { params: { page } })
      .pipe(map(({ evaluations, pagination }) => toListPage(evaluations, pagination)));
  }

  /** The colleagues whom the user may evaluate. */
  getEvaluationEmployeesList(
    evaluationId: number,
    page: number,
    search: string,
  ): Observable<EvaluationEmployeesPage> {
    const url = this.api.engagement(environment.getEvaluationEmployeesApiEndpoint, evaluationId);
    return this.http
      .get<EmployeesReply>(url, { params: { page, ...(search && { q: search }) } })
      .pipe(
        map(({ employees, pagination }) =>
          toListPage(this.mapper.mapEach(employees ?? [], EmployeeMapper), pagination),
        ),
      );
  }

  getEvaluationPeriodList(evaluationId: number, employeeId: number): Observable<EvaluationPeriodOption[]> {
    const url = this.api.engagement(environment.getEvaluationPeriodsApiEndpoint, evaluationId);
    return this.http
      .get<PeriodsReply>(url, { params: { employee_id: employeeId } })
      .pipe(
        map(({ periods }) =>
          periods.map((period) => ({ ...toEvaluationPeriod(period), firstBlockId: period.first_block_id })),
        ),
      );
  }

  getEvaluation(id: number): Observable<EvaluationDetails> {
    const url = this.api.engagement(environment.getEvaluationDetailApiEndpoint, id);
    return this.http.get<EvaluationReply>(url).pipe(this.mapper.map(EvaluationDetailsMapper));
  }

  /** Sends it to the colleague whom it is about. */
  validateEvaluation(id: number): Observable<unknown> {
    return this.http.post(this.api.engagement(environment.postValidateEvaluationApiEndpoint, id), {});
  }

  /** Returns it to whoever has given it. */
  createEvaluationNote(id: number, message: string): Observable<unknown> {
    return this.http.post(this.api.engagement(environment.postEvaluationNoteApiEndpoint, id), { message });
  }
}
