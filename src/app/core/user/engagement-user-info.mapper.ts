import { Injectable } from '@angular/core';
import { Mapper } from '../mapping/mapper.service';
import { UserInfo } from './user.models';

/** Anybody at the engagement service. The chat token and team come only with the user's own record. */
export interface EmployeeReply {
  id: number;
  full_name?: string;
  name_initials?: string;
  company_id?: number;
  company_name?: string | null;
  job_name?: string | null;
  phone?: string | null;
  avatar_url?: string | null;
  rating_avg?: number | null;
  recognitions_count?: number | null;
  reviews_count?: number | null;
  remaining_recognitions_count?: number;
  review_enabled?: boolean | null;
  chat_id?: string;
  chat_token?: string;
  chat_team_id?: string;
  chat_search_team_id?: string;
}

@Injectable({ providedIn: 'root' })
export class EngagementUserInfoMapper implements Mapper<EmployeeReply, UserInfo> {
  map(reply: EmployeeReply): UserInfo {
    return {
      id: reply.id,
      email: '',
      department: reply.company_name ?? '',
      name: reply.full_name ?? '',
      jobTitle: reply.job_name ?? '',
      site: '',
      initials: reply.name_initials ?? '',
      phone: reply.phone ?? undefined,
      avatarUrl: reply.avatar_url ?? '',
      companyName: reply.company_name ?? '',
      ratingAvg: reply.rating_avg ?? undefined,
      recognitionsCount: reply.recognitions_count ?? 0,
      reviewsCount: reply.reviews_count ?? 0,
      remainingRecognitionsCount: reply.remaining_recognitions_count,
      chatUserId: reply.chat_id,
      chatUserToken: reply.chat_token,
      chatUserSearchTeamId: reply.chat_search_team_id,
      companyId: reply.company_id,
      reviewEnabled: reply.review_enabled ?? undefined,
    };
  }
}
