import { Injectable } from '@angular/core';
import { Mapper } from '../mapping/mapper.service';
import { FeatureSetting, ProductsConfiguration } from './configuration.models';

export interface LearningSettingsReply {
  external_training_enabled?: boolean;
  training_calendar_enabled?: boolean;
  appraisals_enabled?: boolean;
  competences_enabled?: boolean;
  workbooks_enabled?: boolean;
  goals_enabled?: boolean;
  optional_learning_enabled?: boolean;
  /** Short lessons. */
  bsl_enabled?: boolean;
  news_enabled?: boolean;
  news_comment_enabled?: boolean;
  branch_resources_enabled?: boolean;
  career_map_enabled?: boolean;
  collections_enabled?: boolean;
  leaderboards_enabled?: boolean;
  knowledge_checks_enabled?: boolean;
  recipe_cards_enabled?: boolean;
  challenge_leaderboards_enabled?: boolean;
}

export enum EngagementChatLevel {
  Disabled,
  Peer2PeerChat,
  GroupChat,
  GroupChatOnly,
}

export interface EngagementSettingsReply {
  communication_active?: boolean;
  review_active?: boolean;
  review_optional?: boolean;
  recognition_active?: boolean;
  recognition_hide_relationship?: boolean;
  suggestion_active?: boolean;
  suggestion_confidential?: boolean;
  push_survey_active?: boolean;
  groupal_recognition_active?: boolean;
  evaluation_active?: boolean;
  chat?: EngagementChatLevel;
}

export enum GamificationStatusType {
  Enabled = 'Enabled',
  Disabled = 'Disabled',
}

export interface GamificationAccessReply {
  operatorStatus: GamificationStatusType;
  adminStatus: GamificationStatusType;
}

export interface EmployeeProfileReply {
  AllowRequestsShifts?: boolean;
  ShiftReadingRequest?: boolean;
  ActivateAdvancedPayments?: boolean;
  VisiblePastWeeksTA?: number;
  ShiftsWeeksAgo?: number;
  ShiftsFutureWeeks?: number;
  NotShowEndShift?: boolean;
  ShowAccruedTime?: boolean;
  ShowExcessDefectTime?: boolean;
  ShowHiredTime?: boolean;
}

export interface StaffMenuEntryReply {
  Id: number;
  Active: boolean;
}

export interface TimeAndAttendanceReplies {
  employeeProfile: EmployeeProfileReply;
  staffMenu: StaffMenuEntryReply[];
}

/** Entry of the staff menu that shows the worked time. */
const WORKED_TIME_ID = 9;

/** What decides on the operator's features. A product that is off or has failed to load has no settings. */
export interface FeatureSources {
  learning: LearningSettingsReply | null;
  engagement: EngagementSettingsReply | null;
  timeAndAttendance: TimeAndAttendanceReplies | null;
  gamification: GamificationAccessReply | null;
  products: ProductsConfiguration;
  isZunoPending: boolean;
}

@Injectable({ providedIn: 'root' })
export class FeatureSettingsMapper implements Mapper<FeatureSources, FeatureSetting[]> {
  map(sources: FeatureSources): FeatureSetting[] {
    const { engagement, gamification, products } = sources;
    const learning = sources.isZunoPending ? null : sources.learning;
    const { employeeProfile: profile, staffMenu } = sources.timeAndAttendance ?? {};

    const features: Record<string, boolean | undefined> = {
      zuno: !!learning,
      externalTraining: learning?.external_training_enabled,
      appraisals: learning?.appraisals_enabled,
      competences: learning?.competences_enabled,
      calendar: learning?.training_calendar_enabled,
      workbooks: learning?.workbooks_enabled,
      goals: learning?.goals_enabled,
      optionalLearning: learning?.optional_learning_enabled || learning?.bsl_enabled,
      news: learning?.news_enabled && !engagement, // engagement has news of its own
      newsComments: learning?.news_comment_enabled,
      noticeboardCategories: learning?.branch_resources_enabled,
      careerMap: learning?.career_map_enabled,
      knowledgeChecks: learning?.knowledge_checks_enabled,
      engagement: !!engagement,
      individualChat: engagement?.chat === EngagementChatLevel.Peer2PeerChat,
      groupChat: engagement?.chat === EngagementChatLevel.GroupChat,
      groupChatOnly: engagement?.chat === EngagementChatLevel.GroupChatOnly,
      communications: engagement?.communication_active,
      reviews: engagement?.review_active,
      recognitions: engagement?.recognition_active,
      collections: learning?.collections_enabled,
      suggestions: engagement?.suggestion_active,
      suggestionConfidential: engagement?.suggestion_confidential,
      surveys: engagement?.push_survey_active,
      groupRecognition: engagement?.groupal_recognition_active,
      evaluations: engagement?.evaluation_active,
      leaderboards: learning?.leaderboards_enabled,
      reviewOptional: engagement?.review_optional,
      bitesizeContent: learning?.bsl_enabled,
      recipeCards: learning?.recipe_cards_enabled,
      recognitionHideRelationship: engagement?.recognition_hide_relationship,
      challengeLeaderboards: learning?.challenge_leaderboards_enabled,
      kivStaff: products.kivEnabled,
      compliance: products.complianceEnabled,
      gamification:
        gamification?.operatorStatus === GamificationStatusType.Enabled &&
        gamification.adminStatus === GamificationStatusType.Enabled,
      shiftReadingRequest: profile?.ShiftReadingRequest,
      activateAdvancedPayments: profile?.ActivateAdvancedPayments,
      visiblePastWeeksTA: !!profile?.VisiblePastWeeksTA,
      shiftsWeeksAgo: !!profile?.ShiftsWeeksAgo,
      shiftsFutureWeeks: !!profile?.ShiftsFutureWeeks,
      notShowEndShift: profile?.NotShowEndShift,
      isShiftRequestsEnabled: profile?.AllowRequestsShifts,
      showWorkedTime: staffMenu?.find(({ Id }) => Id === WORKED_TIME_ID)?.Active,
      showAccruedTime: profile?.ShowAccruedTime,
      showExcessDefectTime: profile?.ShowExcessDefectTime,
      showHiredTime: profile?.ShowHiredTime,
    };
    const values: Record<string, number> = {
      visiblePastWeeksTA: profile?.VisiblePastWeeksTA || 1,
      shiftsWeeksAgo: profile?.ShiftsWeeksAgo || 0,
      shiftsFutureWeeks: profile?.ShiftsFutureWeeks || 0,
    };
    return Object.entries(features).map(([featureKey, enabled]) => ({
      featureKey,
      enabled: enabled === true,
      ...(featureKey in values && { value: values[featureKey] }),
    }));
  }
}
