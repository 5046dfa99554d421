import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { ReviewReply, toReview } from '../feed/feed-review.mapper';
import { RatedEmployee, ReceivedReview, ReviewerInfo } from './review.models';

interface ReviewerReply {
  id: number;
  full_name: string;
  name_initials: string;
  avatar_url?: string | null;
}

interface RatedEmployeeReply {
  id: number;
  company_name: string;
  full_name: string;
  avatar_url?: string | null;
  job_name: string;
}

export interface ReceivedReviewReply extends ReviewReply {
  user_creator?: ReviewerReply | null;
  employee_rated?: RatedEmployeeReply | null;
}

@Injectable({ providedIn: 'root' })
export class ReceivedReviewMapper implements Mapper<ReceivedReviewReply, ReceivedReview> {
  map(reply: ReceivedReviewReply): ReceivedReview {
    return {
      ...toReview(reply),
      reviewer: reply.user_creator ? toReviewerInfo(reply.user_creator) : undefined,
      employeeRated: reply.employee_rated ? toRatedEmployee(reply.employee_rated) : undefined,
    };
  }
}

const toReviewerInfo = (reply: ReviewerReply): ReviewerInfo => ({
  id: reply.id,
  fullName: reply.full_name,
  initials: reply.name_initials,
  avatarUrl: reply.avatar_url,
});

const toRatedEmployee = (reply: RatedEmployeeReply): RatedEmployee => ({
  id: reply.id,
  companyName: reply.company_name,
  fullName: reply.full_name,
  avatarUrl: reply.avatar_url,
  jobName: reply.job_name,
});
