import { Injectable } from '@angular/core';
import { Mapper } from '../mapping/mapper.service';
import { UserInfo } from './user.models';
import { EmployeeReply } from './user.replies';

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
