import { PaginationReply } from '@app/core';
import { PostDetailsReply } from '../feed/post-details.mapper';
import { PostListItemReply } from '../feed/post-list-item.mapper';
import { RoomReply } from '../feed/room.mapper';
import { RecognitionReply } from '../recognitions/recognition-details.mapper';
import { ReceivedReviewReply } from '../reviews/received-review.mapper';

export const postReply = (details: Partial<PostListItemReply> = {}): PostListItemReply => ({
  id: 311,
  created_at: '2026-10-12T09:00:00Z',
  title: 'Menu',
  preview_content: 'Six new dishes',
  comments_allowed: true,
  can_manage: false,
  comments_count: 0,
  likes_count: 0,
  dislikes_count: 0,
  likes_allowed: true,
  dislikes_allowed: true,
  images: [],
  recent_likes: [],
  recent_dislikes: [],
  ...details,
});

export const postDetailsReply = (details: Partial<PostDetailsReply> = {}): PostDetailsReply => ({
  ...postReply(details),
  content: 'Six new dishes',
  ...details,
});

/** A page of a list that begins and ends with it, unless its pagination says more. */
const onlyPage = (count: number, pagination: Partial<PaginationReply> = {}): PaginationReply => ({
  current_page: 1,
  next_page: null,
  prev_page: null,
  total_pages: 1,
  total_count: count,
  ...pagination,
});

/** A page of a room, with these posts. */
export const roomPostsReply = (posts: Partial<PostListItemReply>[], room: Partial<RoomReply> = {}) => ({
  posts: posts.map(postReply),
  pagination: onlyPage(posts.length),
  room: { id: 21, name: 'Kitchen', room_type: 'public_room', ...room },
});

export const recognitionReply = (details: Partial<RecognitionReply> = {}): RecognitionReply => ({
  id: 5,
  created_at: '2026-10-12T09:00:00Z',
  comment: 'You found a candle.',
  likes_count: 2,
  employee_creator: { id: 1, full_name: 'Ana Lopez' },
  employee_recognized: { id: 7, full_name: 'Mei Tanaka' },
  ...details,
});

/** A recognition with a name for a group is one of a group. */
export const recognitionsReply = (
  recognitions: RecognitionReply[],
  pagination?: Partial<PaginationReply>,
) => ({
  recognitions: recognitions.map((recognition) => ({
    recognition_object: {
      ['group_name' in recognition ? 'groupal_recognition' : 'internal_recognition']: recognition,
    },
  })),
  pagination: onlyPage(recognitions.length, pagination),
});

export const reviewsReply = (
  reviews: Partial<ReceivedReviewReply>[],
  pagination?: Partial<PaginationReply>,
) => ({
  reviews: reviews.map((review) => ({
    id: 3,
    created_at: '2026-10-12T09:00:00Z',
    comment: 'Soup at midnight.',
    rating: 5,
    likes_count: 4,
    current_user_like: false,
    user_creator: { id: 90, full_name: 'Helena Brandt', name_initials: 'HB' },
    employee_rated: {
      id: 7,
      full_name: 'Mei Tanaka',
      name_initials: 'MT',
      job_name: 'Bartender',
      company_name: 'Rooftop bar',
    },
    ...review,
  })),
  pagination: onlyPage(reviews.length, pagination),
});
