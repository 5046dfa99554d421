import { PostDetailsReply } from '../feed/post-details.mapper';
import { PostListItemReply } from '../feed/post-list-item.mapper';
import { RoomReply } from '../feed/room.mapper';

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

/** A page of a room, with these posts. */
export const roomPostsReply = (posts: Partial<PostListItemReply>[], room: Partial<RoomReply> = {}) => ({
  posts: posts.map(postReply),
  pagination: {
    current_page: 1,
    next_page: null,
    prev_page: null,
    total_pages: 1,
    total_count: posts.length,
  },
  room: { id: 21, name: 'Kitchen', room_type: 'public_room', ...room },
});
