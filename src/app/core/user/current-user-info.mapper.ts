import { Injectable, inject } from '@angular/core';
import { readDay } from '../dates/due-day';
import { Mapper } from '../mapping/mapper.service';
import { InitialsMapper } from './initials.mapper';
import { UserInfo } from './user.models';
import { EmployeeReply } from './engagement-user-info.mapper';

/** The user at the learning service. */
export interface LearnerReply {
  forename: string;
  surname?: string | null;
  email?: string | null;
  department?: string | null;
  job_title?: string | null;
  branch?: string | null;
  start_date?: string | null;
  job_role_tags?: string[];
}

/** The user's account on the operator platform. */
export interface PlatformUserReply {
  id: number | string;
  firstName: string;
  lastName?: string | null;
  email?: string | null;
  employeeJobTitle?: string | null;
}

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
      startDate: readDay(learner?.start_date) ?? undefined,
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
