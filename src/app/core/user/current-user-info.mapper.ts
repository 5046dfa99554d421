import { Injectable, inject } from '@angular/core';
import { toLocalIsoDate } from '../dates/service-dates';
import { Mapper } from '../mapping/mapper.service';
import { InitialsMapper } from './initials.mapper';
import { UserInfo } from './user.models';
import { EmployeeReply, LearnerReply, PlatformUserReply } from './user.replies';

/** What each service knows of the signed-in user. A service that doesn't apply has no record. */
export interface CurrentUserReplies {
  learner?: LearnerReply;
  employee?: EmployeeReply;
  platformUser?: PlatformUserReply;
}

/** Makes one user of up to three records. */
@Injectable({ providedIn: 'root' })
export class CurrentUserInfoMapper implements Mapper<CurrentUserReplies, UserInfo> {
  private readonly initialsMapper = inject(InitialsMapper);

  map({ learner, employee, platformUser }: CurrentUserReplies): UserInfo {
    const name = learner
      ? fullName(learner.forename, learner.surname)
      : fullName(platformUser?.firstName, platformUser?.lastName);
    const department = learner?.department || employee?.company_name || '';
    return {
      id: employee?.id || platformUser?.id,
      email: platformUser?.email || learner?.email || '',
      department,
      name,
      jobTitle: learner?.job_title || employee?.job_name || platformUser?.employeeJobTitle || '',
      site: learner?.branch ?? '',
      // A date without a time would be read as UTC, and be the day before in America.
      startDate: learner?.start_date ? new Date(`${toLocalIsoDate(learner.start_date)}T00:00`) : undefined,
      initials: this.initialsMapper.map(name),
      phone: employee?.phone ?? undefined,
      avatarUrl: employee?.avatar_url ?? '',
      companyName: department,
      ratingAvg: employee?.rating_avg ?? undefined,
      recognitionsCount: employee?.recognitions_count ?? 0,
      reviewsCount: employee?.reviews_count ?? 0,
      remainingRecognitionsCount: employee?.remaining_recognitions_count,
      chatUserId: employee?.chat_id,
      chatUserToken: employee?.chat_token,
      chatUserTeamId: employee?.chat_team_id,
      chatUserSearchTeamId: employee?.chat_search_team_id,
      companyId: employee?.company_id,
      osId: platformUser?.id,
      reviewEnabled: employee?.review_enabled ?? false,
      jobRoleTags: learner?.job_role_tags,
    };
  }
}

const fullName = (first?: string | null, last?: string | null) => `${first ?? ''} ${last ?? ''}`;
