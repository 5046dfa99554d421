/** The learning service's products of the operator. */
export interface LearningProductsReply {
  zuno_enabled?: boolean;
  engagement_enabled?: boolean;
  kiv_enabled?: boolean;
  compliance_enabled?: boolean;
}

/** The operator platform's identifiers of our products. */
export enum ApplicationId {
  Zuno = '9fd42b54-11af-46b5-be58-291f2faea2c2',
  Engagement = '9d66dd5d-30cd-42ec-9fcb-4526f4111683',
  Kiv = '3e1582da-cc8f-48e3-a761-51c81dc507a2',
  Pavo = '4ad7a22c-4208-49d0-aa25-36e0b601fea9',
  Compliance = '855407b3-7da6-4e40-b912-3d476c5fd1ee',
}

/** An application that the operator has, and the others that work within it. */
export interface OsApplicationReply {
  id: string;
  relatedApplications?: { applicationId: string; isActive?: boolean }[] | null;
}

export interface LearningBrandingReply {
  primary_orvel_pavo_color?: string | null;
  primary_orvel_pavo_color_rgb?: (number | null)[] | null;
  banner_image?: string | null;
  background_image?: string | null;
  portrait_image?: string | null;
  brand_logo?: string | null;
  brand_nav_icon?: string | null;
}

export interface OsBrandingReply {
  backgroundColor?: string | null;
  bannerPath?: string | null;
  logoPath?: string | null;
  symbolPath?: string | null;
}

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

/** An operator where the user learns. */
export interface LearningOperatorReply {
  id: number | string;
  title: string;
  image_url?: string | null;
  /** Its identifier on the platform; none when only this service knows it. */
  os_id?: number | string | null;
  is_pending?: boolean;
  default: boolean;
  primary_orvel_pavo_color?: string | null;
  primary_orvel_pavo_color_rgb?: number[] | null;
}

/** An operator where the user has a platform account. */
export interface OsOperatorReply {
  id: number | string;
  name: string;
  logoPath?: string | null;
  isDefault: boolean;
}
