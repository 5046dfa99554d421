import { Room } from '@app/engagement';

interface RecognitionEmployee {
  fullName: string;
  avatarUrl: string;
  initials: string;
  job: string;
  company: string;
}

/** A recognition as a list of the feed would have it. */
export interface RecognitionPreview {
  feedItemType: 'recognition';
  /** "respect", "excellence", "teamWork" or another value of the operator's. */
  recognitionType?: string;
  recognizedEmployee: RecognitionEmployee;
  recognizerEmployee: RecognitionEmployee;
  roomInfo?: Pick<Room, 'name'>;
  createdAt: Date;
  content: string;
  commentsCount: number;
  likesCount: number;
  dislikesCount: number;
  isLiked: boolean;
  isDisliked: boolean;
}
