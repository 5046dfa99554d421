/*
 * Turns an employee as the engagement service sends it into the `CompanyUser` that lists show,
 * with a fixed value for what may be missing.
 */
import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { CompanyUser } from './colleagues.models';

export interface EmployeeReply {
  id: number;
  full_name: string;
  job_name?: string | null;
  name_initials?: string | null;
  avatar_url?: string | null;
  company_name?: string | null;
  chat_id?: string | null;
}

@Injectable({ providedIn: 'root' })
export class EmployeeMapper implements Mapper<EmployeeReply, CompanyUser> {
  /**
   * Missing texts become '', but a missing `chat_id` becomes undefined, so null never gets through
   * as a chat user.
   */
  map(employee: EmployeeReply): CompanyUser {
    return {
      id: employee.id,
      name: employee.full_name,
      jobTitle: employee.job_name ?? '',
      initials: employee.name_initials ?? '',
      avatarUrl: employee.avatar_url ?? '',
      company: employee.company_name ?? '',
      chatUserId: employee.chat_id ?? undefined,
    };
  }
}
