import { Injectable } from '@angular/core';
import { Mapper, readDate } from '@app/core';
import { FeedReview, ReviewCompany, ReviewEmployee } from './feed.models';

interface ReviewCompanyReply {
  id: number;
  name: string;
  avatar_url?: string | null;
}

interface ReviewEmployeeReply {
  id: number;
  full_name: string;
  avatar_url?: string | null;
  job_name: string;
  company?: ReviewCompanyReply | null;
  name_initials: string;
}

/** What a review has in every list. */
export interface ReviewReply {
  id: number;
  created_at: string;
  comment: string;
  rating: number;
  likes_count: number;
  current_user_like: boolean;
  response?: { message: string; created_at: string } | null;
  main_company?: ReviewCompanyReply | null;
}

export interface FeedReviewReply extends ReviewReply {
  user_creator?: ReviewEmployeeReply | null;
  employee_rated: ReviewEmployeeReply;
}

@Injectable({ providedIn: 'root' })
export class FeedReviewMapper implements Mapper<FeedReviewReply, FeedReview> {
  map(reply: FeedReviewReply): FeedReview {
    return {
      ...toReview(reply),
      reviewer: reply.user_creator ? toReviewEmployee(reply.user_creator) : undefined,
      reviewedEmployee: toReviewEmployee(reply.employee_rated),
    };
  }
}

export const toReview = ({ response, ...reply }: ReviewReply) => ({
  id: reply.id,
  feedItemType: 'review' as const,
  createdAt: readDate(reply.created_at),
  comment: reply.comment,
  rating: reply.rating,
  likesCount: reply.likes_count,
  isLiked: reply.current_user_like,
  response: response ? { message: response.message, createdAt: readDate(response.created_at) } : undefined,
  company: toReviewCompany(reply.main_company),
});

const toReviewEmployee = (reply: ReviewEmployeeReply): ReviewEmployee => ({
  id: reply.id,
  fullName: reply.full_name,
  avatarUrl: reply.avatar_url,
  job: reply.job_name,
  company: toReviewCompany(reply.company),
  initials: reply.name_initials,
});

const toReviewCompany = (reply?: ReviewCompanyReply | null): ReviewCompany | undefined =>
  reply ? { id: reply.id, name: reply.name, avatarUrl: reply.avatar_url } : undefined;
