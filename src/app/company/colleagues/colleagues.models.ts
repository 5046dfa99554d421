import { PaginationReply } from '@app/core';
import { CompanyUser } from '@app/widgets';

export interface CompanyDetails {
  id: number;
  name: string;
  /** How many people work there. */
  employees: number;
}

export interface CompaniesPage {
  companies: CompanyDetails[];
  pagination: PaginationReply;
}

export interface EmployeesPage {
  employees: CompanyUser[];
  pagination: PaginationReply;
}
