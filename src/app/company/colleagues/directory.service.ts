/*
 * Asks the engagement API for companies and employees and turns the snake-case replies into the
 * models of the colleagues pages. The public methods choose the address and the parameters; the
 * lists then go through `getCompanies` or `getEmployees`, which send the request and map the
 * reply. No result is kept here, so a new subscription means a new request.
 */
import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, PaginationReply, environment } from '@app/core';
import { EmployeeMapper, EmployeeReply } from '@app/widgets';
import { Observable, map } from 'rxjs';
import { CompaniesPage, CompanyDetails, EmployeesPage } from './colleagues.models';

interface CompanyReply {
  id: number;
  name?: string | null;
  employees_count?: number | null;
}

interface CompaniesReply {
  companies: CompanyReply[];
  pagination: PaginationReply;
}

interface EmployeesReply {
  employees: EmployeeReply[];
  /** None when everybody is on one page. */
  pagination?: PaginationReply;
}

/** The companies of the operator, and who works there. */
@Injectable({ providedIn: 'root' })
export class DirectoryService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  getEngCompanies(page: number, pageSize: number): Observable<CompaniesPage> {
    return this.getCompanies({ page, per_page: pageSize });
  }

  /**
   * Sends no page size, unlike `getEngCompanies`, so the length of these pages isn't set here.
   */
  searchCompanies(text: string, page: number): Observable<CompaniesPage> {
    return this.getCompanies({ page, q: text });
  }

  getEngCompanyDetails(companyId: number): Observable<CompanyDetails> {
    const url = this.api.engagement(environment.getEngCompanyDetailsApiEndpoint, companyId);
    return this.http.get<CompanyReply>(url).pipe(map(toCompanyDetails));
  }

  getEngCompanyEmployees(companyId: number, page: number, pageSize: number): Observable<EmployeesPage> {
    const url = this.api.engagement(environment.getEngCompanyEmployeesApiEndpoint, companyId);
    return this.getEmployees(url, { page, per_page: pageSize });
  }

  /** Those whose name has the text; without one, those whom the service suggests. */
  searchEmployees(text: string, page = 1, pageSize = 10): Observable<EmployeesPage> {
    const url = this.api.engagement(environment.searchEmployeesApiEndpoint);
    // Spreading an empty string adds no key, so `q` is sent only when there is text: "ama" gives
    // q=ama, page=1, page_size=10. The size is called `page_size` here but `per_page` for the
    // employees of one company.
    return this.getEmployees(url, { ...(text && { q: text }), page, page_size: pageSize });
  }

  private getCompanies(params: Record<string, string | number>): Observable<CompaniesPage> {
    const url = this.api.engagement(environment.getEngCompaniesApiEndpoint);
    return this.http.get<CompaniesReply>(url, { params }).pipe(
      map(({ companies, pagination }) => ({
        companies: this.mapper.mapEach(companies, toCompanyDetails),
        pagination,
      })),
    );
  }

  /**
   * Makes up the pagination when the reply has none, so callers needn't check for it: four
   * employees become page 1 of 1 with a total of 4, and an empty list still counts as one page.
   */
  private getEmployees(url: string, params: Record<string, string | number>): Observable<EmployeesPage> {
    return this.http.get<EmployeesReply>(url, { params }).pipe(
      map(({ employees, pagination }) => ({
        employees: this.mapper.mapEach(employees, EmployeeMapper),
        pagination: pagination ?? { current_page: 1, total_pages: 1, total_count: employees.length },
      })),
    );
  }
}

/**
 * Fills in a missing or null name with '' and a missing count with 0. Being a const below the
 * class, it can be read only once the module has run through, which holds as the methods are
 * called later.
 */
const toCompanyDetails = ({ id, name, employees_count: employees }: CompanyReply): CompanyDetails => ({
  id,
  name: name ?? '',
  employees: employees ?? 0,
});
