import { FeedPage, ReviewCompany, ReviewResponse } from '../feed/feed.models';

export interface ReviewerInfo {
  id: number;
  fullName: string;
  initials: string;
  avatarUrl?: string | null;
}

export interface RatedEmployee {
  id: number;
  companyName: string;
  fullName: string;
  avatarUrl?: string | null;
  jobName: string;
}

/** What a guest says about the employee whose profile is shown. */
export interface ReceivedReview {
  id: number;
  feedItemType: 'review';
  createdAt: Date | null;
  /** None when the guest is gone. */
  reviewer?: ReviewerInfo;
  comment: string;
  rating: number;
  likesCount: number;
  isLiked: boolean;
  /** None before the company has answered. */
  response?: ReviewResponse;
  company?: ReviewCompany;
  employeeRated?: RatedEmployee;
}

export type ReceivedReviewsPage = FeedPage<ReceivedReview>;
