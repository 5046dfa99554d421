import { Injectable } from '@angular/core';
import { Mapper, readDate } from '@app/core';
import { FeedReview, ReviewCompany, ReviewEmployee, ReviewResponse } from './feed.models';

export interface ReviewCompanyReply {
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

export interface ReviewResponseReply {
  message: string;
  created_at: string;
}

export interface FeedReviewReply {
  id: number;
  created_at: string;
  comment: string;
  rating: number;
  user_creator?: ReviewEmployeeReply | null;
  employee_rated: ReviewEmployeeReply;
  likes_count: number;
  current_user_like: boolean;
  response?: ReviewResponseReply | null;
  main_company?: ReviewCompanyReply | null;
}

@Injectable({ providedIn: 'root' })
export class FeedReviewMapper implements Mapper<FeedReviewReply, FeedReview> {
  map(reply: FeedReviewReply): FeedReview {
    return {
      id: reply.id,
      feedItemType: 'review',
      createdAt: readDate(reply.created_at),
      comment: reply.comment,
      rating: reply.rating,
      reviewer: reply.user_creator ? toReviewEmployee(reply.user_creator) : undefined,
      reviewedEmployee: toReviewEmployee(reply.employee_rated),
      likesCount: reply.likes_count,
      isLiked: reply.current_user_like,
      response: toReviewResponse(reply.response),
      company: toReviewCompany(reply.main_company),
    };
  }
}

const toReviewEmployee = (reply: ReviewEmployeeReply): ReviewEmployee => ({
  id: reply.id,
  fullName: reply.full_name,
  avatarUrl: reply.avatar_url,
  job: reply.job_name,
  company: toReviewCompany(reply.company),
  initials: reply.name_initials,
});

export const toReviewCompany = (reply?: ReviewCompanyReply | null): ReviewCompany | undefined =>
  reply ? { id: reply.id, name: reply.name, avatarUrl: reply.avatar_url } : undefined;

export const toReviewResponse = (reply?: ReviewResponseReply | null): ReviewResponse | undefined =>
  reply ? { message: reply.message, createdAt: readDate(reply.created_at) } : undefined;
