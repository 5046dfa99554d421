import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { CompanyUser } from './company-user';

export interface EmployeeReply {
  id: number;
  full_name?: string | null;
  job_name?: string | null;
  name_initials?: string | null;
  avatar_url?: string | null;
  company_name?: string | null;
  chat_id?: number | string | null;
}

@Injectable({ providedIn: 'root' })
export class EmployeeMapper implements Mapper<EmployeeReply, CompanyUser> {
  map(reply: EmployeeReply): CompanyUser {
    return {
      id: reply.id,
      name: reply.full_name ?? '',
      jobTitle: reply.job_name ?? '',
      initials: reply.name_initials ?? '',
      avatarUrl: reply.avatar_url ?? '',
      company: reply.company_name ?? '',
      chatUserId: reply.chat_id ? String(reply.chat_id) : undefined,
    };
  }
}
