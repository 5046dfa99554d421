import { FeedPage } from '../feed/feed.models';

export enum RecognitionType {
  /** Of one colleague. */
  INTERNAL = 'Internal',
  /** Of several, under a name for all of them. */
  GROUP = 'Group',
}

/** The lists of a profile, as the addresses of notifications name them. */
export type RecognitionListType = 'Received' | 'Given';

/** Somebody who gives a recognition, gets one or answers it. */
export interface RecognizerInfo {
  id?: number | string;
  name: string;
  jobTitle: string;
  company: string;
  initials: string;
  avatarUrl: string;
}

export type Face = Pick<RecognizerInfo, 'initials' | 'avatarUrl'>;

export interface RecognizedGroup {
  name: string;
  avatarUrl: string;
  /** The first of them; the last face says how many others there are. */
  group: Face[];
}

export interface RecognitionGroupResponse {
  response: string;
  responseTime: string;
  recognizedUser?: RecognizerInfo;
}

export interface RecognitionDetails {
  id: number;
  /** The title of its reason. */
  type?: string;
  iconURL?: string;
  comment: string;
  date: string;
  likes: number;
  isLiked: boolean;
  /** To a group this is the user's own; the others' are among the responses. */
  response?: string;
  responseTime?: string;
  canReply: boolean;
  responses: RecognitionGroupResponse[];
  recognitionType: RecognitionType;
  creatorUser?: RecognizerInfo;
  recognizedUser?: RecognizerInfo | RecognizedGroup;
}

export type RecognitionsPage = FeedPage<RecognitionDetails>;

export interface RecognitionReason {
  id: number;
  name: string;
  imageUrl: string;
  description: string;
}

/** Recognitions of one colleague and those of a group are numbered apart. */
export const identifyRecognition = ({ id, recognitionType }: RecognitionDetails): string =>
  recognitionType + id;

export const isGroup = (user?: RecognizerInfo | RecognizedGroup): user is RecognizedGroup =>
  !!user && 'group' in user;

/** Only who was recognised may answer, and only while the service lets them. Of a group it knows who belongs to it. */
export const canAnswer = (recognition: RecognitionDetails, userId?: number | string): boolean => {
  const { canReply, creatorUser, recognizedUser } = recognition;
  const isUser = (person?: RecognizerInfo) => Number(person?.id) === Number(userId);
  return canReply && !isUser(creatorUser) && (isGroup(recognizedUser) || isUser(recognizedUser));
};
