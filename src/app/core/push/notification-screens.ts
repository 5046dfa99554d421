import { Params } from '@angular/router';
import { NavigationLinks } from '../navigation/navigation-links';
import { NotificationPayload, PushLinkType } from './push.models';

type ResourceId = NotificationPayload['resource_id'];

export interface NotificationScreen {
  /** For the router: the address and what follows it. */
  commands: ResourceId[];
  queryParams?: Params;
}

const { Evaluations, Feed, Home, Profile, QuestionsForYou } = NavigationLinks;

const profile = (queryParams: Params): NotificationScreen => ({ commands: [Profile.link], queryParams });
const recognition = (recognitionType: 'Received' | 'Given') => (recognitionId: ResourceId) =>
  profile({ recognitionId, recognitionType });
const review = (reviewId: ResourceId) => profile({ reviewId });
const idea = (id: ResourceId): NotificationScreen => ({ commands: id ? [Feed.link, id] : [Feed.link] });
const recognitionsRoom = (): NotificationScreen => ({ commands: [Feed.link], queryParams: { roomId: -1 } });
const evaluations = (tab: 'toReview' | 'pending') => (): NotificationScreen => ({
  commands: [Evaluations.link],
  queryParams: { tab },
});
const receivedEvaluation = (evaluatedId: ResourceId): NotificationScreen => ({
  commands: [Evaluations.link],
  queryParams: { tab: 'received', evaluatedId },
});

const SCREENS: Record<PushLinkType, (id: ResourceId) => NotificationScreen> = {
  [PushLinkType.TYPE_INTERNAL_RECOGNITION_RECEIVED]: recognition('Received'),
  [PushLinkType.TYPE_REPLY_INTERNAL_RECOGNITION]: recognition('Given'),
  [PushLinkType.TYPE_NEW_RATE]: review,
  [PushLinkType.TYPE_DAY_15_TO_SEND_RECOGNITIONS]: recognitionsRoom,
  [PushLinkType.TYPE_DAY_25_TO_SEND_RECOGNITIONS]: recognitionsRoom,
  [PushLinkType.TYPE_LIKE_RECEIVED]: review,
  [PushLinkType.TYPE_NEW_ROOM]: () => ({ commands: [Feed.link] }),
  [PushLinkType.TYPE_ADMIN_IDEA_CREATED]: idea,
  [PushLinkType.TYPE_IDEA_IN_PUBLIC_ROOM_CREATED]: idea,
  [PushLinkType.TYPE_IDEA_COMMENT_RECEIVED]: idea,
  [PushLinkType.TYPE_IDEA_VOTE_RECEIVED]: idea,
  [PushLinkType.CHAT]: () => profile({ openChat: true }),
  [PushLinkType.TYPE_PUSH_SURVEY_CREATED]: (surveyId) => ({
    commands: [QuestionsForYou.link],
    queryParams: { surveyId },
  }),
  [PushLinkType.TYPE_GROUPAL_RECOGNITION_RECEIVED]: recognition('Received'),
  [PushLinkType.TYPE_REPLY_GROUPAL_RECOGNITION]: recognition('Given'),
  [PushLinkType.TYPE_REMINDER_IDEA_CREATED]: idea,
  [PushLinkType.TYPE_PERFORMANCE_SURVEY_TO_VALIDATE]: receivedEvaluation,
  [PushLinkType.TYPE_PERF_SURVEY_SELF_EVALUATION]: evaluations('toReview'),
  [PushLinkType.TYPE_SURVEY_RESPONSE_PS_TO_EVALUATED]: receivedEvaluation,
  [PushLinkType.TYPE_EVALUATED_EMPLOYEE_TO_MANAGER]: evaluations('toReview'),
  [PushLinkType.TYPE_PERFORMANCE_SURVEY_START_PERIOD]: evaluations('pending'),
  [PushLinkType.TYPE_PERFORMANCE_SURVEY_END_PERIOD]: evaluations('pending'),
  [PushLinkType.TYPE_PERFORMANCE_SURVEY_CREATED]: evaluations('pending'),
  [PushLinkType.TYPE_COWORKER_RECOGNIZED]: recognitionsRoom,
  [PushLinkType.TYPE_ADMIN_IDEA_MENTIONED]: idea,
  [PushLinkType.TYPE_IDEA_COMMENT_REACTION_RECEIVED]: idea,
};

/** The start page for a notification of no known kind. */
export function findNotificationScreen({ link_type, resource_id }: NotificationPayload): NotificationScreen {
  const kinds: Partial<Record<number, (id: ResourceId) => NotificationScreen>> = SCREENS;
  return kinds[link_type ?? 0]?.(resource_id) ?? { commands: [Home.link] };
}
