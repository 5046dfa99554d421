import { PaginationReply } from '@app/core';
import { CompanyUser } from '@app/widgets';

export interface CompanyDetails {
  id: number;
  name: string;
  /** How many people work there. */
  employees: number;
}

/** In the service's own words. */
export interface DirectoryPagination extends PaginationReply {
  total_pages: number;
}

export interface CompaniesPage {
  companies: CompanyDetails[];
  pagination: DirectoryPagination;
}

export interface EmployeesPage {
  employees: CompanyUser[];
  pagination: DirectoryPagination;
}
