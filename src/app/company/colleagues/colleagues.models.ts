import { PaginationReply } from '@app/core';

/** A colleague as every list of colleagues shows one. */
export interface CompanyUser {
  /** Their number at the engagement service. */
  id: number;
  name: string;
  jobTitle: string;
  initials: string;
  avatarUrl: string;
  company: string;
  /** None for somebody who can't be written to. */
  chatUserId?: string;
}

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
