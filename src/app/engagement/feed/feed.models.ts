import { AppEventType, ListPage, Pagination, RemovableFile } from '@app/core';
import { CompanyUser } from '@app/widgets';

export type RoomType = 'feed_room' | 'public_room' | 'recognitions_room' | 'reviews_room' | 'official_room';

export interface Room {
  id: number;
  name: string;
  roomType: RoomType;
  publishingAllowed: boolean;
  default: boolean;
  logoUrl?: string | null;
}

export interface PostOwner {
  id: number;
  /** Empty for an inactive user. */
  name: string;
  avatarUrl: string;
  /** "employee" or "main_company". */
  type: string;
}

/** "uploaded" is a file of the service's own. */
export type PostVideoType = 'vimeo' | 'youtube' | 'uploaded';

export interface PostVideo {
  url: string;
  type: PostVideoType;
}

export interface RecentVoter {
  id: number;
  fullName: string;
}

/** A post as lists show it. It can stand in any list of tiles. */
export interface PostListItem {
  id: number;
  feedItemType: 'post';
  createdAt: Date | null;
  title: string;
  /** Markup, with mentions. */
  previewContent: string;
  commentsAllowed: boolean;
  canManage: boolean;
  commentsCount: number;
  likesCount: number;
  dislikesCount: number;
  isLiked: boolean;
  isDisliked: boolean;
  likesAllowed: boolean;
  dislikesAllowed: boolean;
  thumbnailUrl?: string | null;
  video?: PostVideo;
  owner: PostOwner;
  roomInfo?: Room;
  images: string[];
  recentLikes: RecentVoter[];
  recentDislikes: RecentVoter[];
}

/** A file that was sent along with a post. */
export interface PostFile extends RemovableFile {
  contentType: string;
}

/** A post as its own page shows it, and as the service sends it back after a change. */
export interface PostDetails extends Omit<PostListItem, 'previewContent'> {
  /** Markup, with mentions. */
  content: string;
  files?: PostFile[];
  /** All files in one. */
  filesCompressedUrl?: string | null;
  /** Whether readers are asked to confirm that they have read it. */
  canBeMarkedAsRead: boolean;
  currentUserHasMarkedAsRead: boolean;
}

declare module '@app/core' {
  interface AppEventData {
    /** The post as it is now; undefined for a new one. */
    [AppEventType.PostUpdated]: PostDetails | undefined;
  }
}

export type FeedPage<Item> = ListPage<Item> & Pagination;

export type RoomPostsPage = FeedPage<PostListItem> & { room: Room };

export interface CommentImage {
  id: number;
  url: string;
  filename: string;
}

/** A comment on a post, or the reply to one. */
export interface FeedComment {
  id: number;
  createdAt: Date | null;
  /** None when it is as it was written. */
  editedAt: Date | null;
  /** With mentions. */
  comment: string;
  /** The author; missing from a comment that has just been sent. */
  employee?: CompanyUser;
  createdByCurrentUser: boolean;
  repliesCount: number;
  likesCount: number;
  isLiked: boolean;
  gifUrl?: string | null;
  images: CommentImage[];
}

/** What an edit can change of a comment. */
export type EditedComment = Omit<FeedComment, 'employee' | 'createdByCurrentUser' | 'likesCount' | 'isLiked'>;

/** Somebody who likes or dislikes a post. */
export type ReactionUser = CompanyUser;

export interface ReviewCompany {
  id: number;
  name: string;
  avatarUrl?: string | null;
}

export interface ReviewEmployee {
  id: number;
  fullName: string;
  avatarUrl?: string | null;
  job: string;
  company?: ReviewCompany;
  initials: string;
}

/** What the company has answered. */
export interface ReviewResponse {
  message: string;
  createdAt: Date | null;
}

/** What a customer says about an employee. */
export interface FeedReview {
  id: number;
  feedItemType: 'review';
  createdAt: Date | null;
  comment: string;
  rating: number;
  /** None when the guest is gone. */
  reviewer?: ReviewEmployee;
  reviewedEmployee: ReviewEmployee;
  likesCount: number;
  isLiked: boolean;
  response?: ReviewResponse;
  company?: ReviewCompany;
}

/** A post as its author gets it for editing. */
export interface EditablePost {
  id: number;
  title: string;
  /** Markup, with mentions. */
  content: string;
  video?: RemovableFile;
  images: RemovableFile[];
  files: PostFile[];
  mentionedEmployeeIds: number[];
}

/** The first posts of the feed, and how many there are in all. */
export interface Feed {
  totalCount: number;
  posts: PostListItem[];
}

/** A post or a survey that is pinned to the home page. */
export interface HomeCarouselItem {
  /** "Post" or "PushSurvey"; the home page shows no other. */
  type: string;
  id?: number | null;
  publishAt?: string | null;
  title: string;
  imageUrl: string;
  /** Markup. */
  previewContent?: string | null;
  endDate?: string | null;
  firstBlockId?: number | null;
}
