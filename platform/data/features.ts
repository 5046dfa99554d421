import type { Operator } from './operators.ts';

/** Takes a feature away from an operator. The names are the app's own. */
export const withdraw = {
  zuno: (operator: Operator) => Object.assign(operator, { learning: undefined }),
  optionalLearning: ({ learning }: Operator) =>
    Object.assign(learning ?? {}, { optional_learning_enabled: false, bsl_enabled: false }),
  bitesizeContent: ({ learning }: Operator) => Object.assign(learning ?? {}, { bsl_enabled: false }),
  collections: ({ learning }: Operator) => Object.assign(learning ?? {}, { collections_enabled: false }),
  knowledgeChecks: ({ learning }: Operator) =>
    Object.assign(learning ?? {}, { knowledge_checks_enabled: false }),
  externalTraining: ({ learning }: Operator) =>
    Object.assign(learning ?? {}, { external_training_enabled: false }),
  leaderboards: ({ learning }: Operator) => Object.assign(learning ?? {}, { leaderboards_enabled: false }),
  challengeLeaderboards: ({ learning }: Operator) =>
    Object.assign(learning ?? {}, { challenge_leaderboards_enabled: false }),
  gamification: (operator: Operator) => Object.assign(operator, { hasGamification: false }),
  noticeboardCategories: ({ learning }: Operator) =>
    Object.assign(learning ?? {}, { branch_resources_enabled: false }),
  careerMap: ({ learning }: Operator) => Object.assign(learning ?? {}, { career_map_enabled: false }),
  competences: ({ learning }: Operator) => Object.assign(learning ?? {}, { competences_enabled: false }),
  recipeCards: ({ learning }: Operator) => Object.assign(learning ?? {}, { recipe_cards_enabled: false }),
  news: ({ learning }: Operator) => Object.assign(learning ?? {}, { news_enabled: false }),
  engagement: (operator: Operator) => Object.assign(operator, { engagement: undefined }),
  communications: ({ engagement }: Operator) =>
    Object.assign(engagement ?? {}, { communication_active: false }),
  recognitions: ({ engagement }: Operator) => Object.assign(engagement ?? {}, { recognition_active: false }),
  reviews: ({ engagement }: Operator) => Object.assign(engagement ?? {}, { review_active: false }),
  reviewOptional: ({ engagement }: Operator) => Object.assign(engagement ?? {}, { review_optional: false }),
  surveys: ({ engagement }: Operator) => Object.assign(engagement ?? {}, { push_survey_active: false }),
  suggestions: ({ engagement }: Operator) => Object.assign(engagement ?? {}, { suggestion_active: false }),
  kivStaff: (operator: Operator) => Object.assign(operator, { timeAndAttendance: undefined }),
  showWorkedTime: (operator: Operator) => Object.assign(operator, { hidesWorkedTime: true }),
  shiftReadingRequest: ({ timeAndAttendance }: Operator) =>
    Object.assign(timeAndAttendance ?? {}, { ShiftReadingRequest: false }),
  isShiftRequestsEnabled: ({ timeAndAttendance }: Operator) =>
    Object.assign(timeAndAttendance ?? {}, { AllowRequestsShifts: false }),
  compliance: (operator: Operator) => Object.assign(operator, { hasCompliance: false }),
};

export type Feature = keyof typeof withdraw;
