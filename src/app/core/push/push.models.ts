/** What an engagement notification is about. */
export enum PushLinkType {
  TYPE_INTERNAL_RECOGNITION_RECEIVED = 1,
  TYPE_REPLY_INTERNAL_RECOGNITION = 2,
  TYPE_NEW_RATE = 3,
  TYPE_DAY_15_TO_SEND_RECOGNITIONS = 5,
  TYPE_DAY_25_TO_SEND_RECOGNITIONS = 6,
  TYPE_LIKE_RECEIVED = 7,
  TYPE_NEW_ROOM = 8,
  TYPE_ADMIN_IDEA_CREATED = 9,
  TYPE_IDEA_IN_PUBLIC_ROOM_CREATED = 10,
  TYPE_IDEA_COMMENT_RECEIVED = 11,
  TYPE_IDEA_VOTE_RECEIVED = 12,
  CHAT = 13,
  TYPE_PUSH_SURVEY_CREATED = 14,
  TYPE_GROUPAL_RECOGNITION_RECEIVED = 15,
  TYPE_REPLY_GROUPAL_RECOGNITION = 16,
  TYPE_REMINDER_IDEA_CREATED = 17,
  TYPE_PERFORMANCE_SURVEY_TO_VALIDATE = 18,
  TYPE_PERF_SURVEY_SELF_EVALUATION = 19,
  TYPE_SURVEY_RESPONSE_PS_TO_EVALUATED = 20,
  TYPE_EVALUATED_EMPLOYEE_TO_MANAGER = 21,
  TYPE_PERFORMANCE_SURVEY_START_PERIOD = 22,
  TYPE_PERFORMANCE_SURVEY_END_PERIOD = 23,
  TYPE_PERFORMANCE_SURVEY_CREATED = 24,
  TYPE_COWORKER_RECOGNIZED = 25,
  TYPE_ADMIN_IDEA_MENTIONED = 27,
  TYPE_IDEA_COMMENT_REACTION_RECEIVED = 31,
}

/** What a time-and-attendance notification is about. */
export enum KivNotificationType {
  NewShift = 1,
  ModifiedShift = 2,
  ShiftFinderNewProposal = 9,
}

/** How the push service counts phones. */
export enum OneSignalDeviceType {
  ios = 0,
  android = 1,
}

/** What the services send along with a notification. */
export interface NotificationPayload {
  /** The operator that it belongs to. */
  operator_id?: number | string;
  /** A `PushLinkType`, or one that this version doesn't know. Missing or 0 for time and attendance. */
  link_type?: number;
  /** A `KivNotificationType`, as a number or as text. */
  type?: number | string;
  /** The recognition, idea, survey, review or employee that it is about. */
  resource_id?: number | string;
}
