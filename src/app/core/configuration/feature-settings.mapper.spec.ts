import { FeatureSettingsMapper, FeatureSources, GamificationStatusType } from './feature-settings.mapper';
import { operatorProducts } from './testing/configuration';

const NOTHING: FeatureSources = {
  learning: null,
  engagement: null,
  timeAndAttendance: null,
  gamification: null,
  products: operatorProducts(),
  isZunoPending: false,
};

const mapSettings = (sources: Partial<FeatureSources>) =>
  new FeatureSettingsMapper().map({ ...NOTHING, ...sources });

const enabledFeatures = (sources: Partial<FeatureSources>) =>
  mapSettings(sources)
    .filter(({ enabled }) => enabled)
    .map(({ featureKey }) => featureKey);

const staff = (employeeProfile: object, staffMenu: { Id: number; Active: boolean }[] = []) => ({
  timeAndAttendance: { employeeProfile, staffMenu },
});

describe('FeatureSettingsMapper', () => {
  it.each([
    ['external_training_enabled', 'externalTraining'],
    ['appraisals_enabled', 'appraisals'],
    ['competences_enabled', 'competences'],
    ['training_calendar_enabled', 'calendar'],
    ['workbooks_enabled', 'workbooks'],
    ['goals_enabled', 'goals'],
    ['optional_learning_enabled', 'optionalLearning'],
    ['bsl_enabled', 'optionalLearning', 'bitesizeContent'],
    ['news_enabled', 'news'],
    ['news_comment_enabled', 'newsComments'],
    ['branch_resources_enabled', 'noticeboardCategories'],
    ['career_map_enabled', 'careerMap'],
    ['knowledge_checks_enabled', 'knowledgeChecks'],
    ['collections_enabled', 'collections'],
    ['leaderboards_enabled', 'leaderboards'],
    ['recipe_cards_enabled', 'recipeCards'],
    ['challenge_leaderboards_enabled', 'challengeLeaderboards'],
  ])('takes %s of the learning service for %s', (field, ...features) => {
    expect(enabledFeatures({ learning: { [field]: true } })).toEqual(['zuno', ...features]);
  });

  it.each([
    ['communication_active', 'communications'],
    ['review_active', 'reviews'],
    ['recognition_active', 'recognitions'],
    ['suggestion_active', 'suggestions'],
    ['suggestion_confidential', 'suggestionConfidential'],
    ['push_survey_active', 'surveys'],
    ['groupal_recognition_active', 'groupRecognition'],
    ['evaluation_active', 'evaluations'],
    ['review_optional', 'reviewOptional'],
    ['recognition_hide_relationship', 'recognitionHideRelationship'],
  ])('takes %s of the engagement service for %s', (field, feature) => {
    expect(enabledFeatures({ engagement: { [field]: true } })).toEqual(['engagement', feature]);
  });

  it.each([
    ['ShiftReadingRequest', 'shiftReadingRequest'],
    ['ActivateAdvancedPayments', 'activateAdvancedPayments'],
    ['NotShowEndShift', 'notShowEndShift'],
    ['AllowRequestsShifts', 'isShiftRequestsEnabled'],
    ['ShowAccruedTime', 'showAccruedTime'],
    ['ShowExcessDefectTime', 'showExcessDefectTime'],
    ['ShowHiredTime', 'showHiredTime'],
  ])('takes %s of the time-and-attendance service for %s', (field, feature) => {
    expect(enabledFeatures(staff({ [field]: true }))).toEqual([feature]);
  });

  it.each<{ case: string; sources: Partial<FeatureSources>; features: string[] }>([
    { case: 'no chat', sources: { engagement: { chat: 0 } }, features: ['engagement'] },
    { case: 'chat 1', sources: { engagement: { chat: 1 } }, features: ['engagement', 'individualChat'] },
    { case: 'chat 2', sources: { engagement: { chat: 2 } }, features: ['engagement', 'groupChat'] },
    { case: 'chat 3', sources: { engagement: { chat: 3 } }, features: ['engagement', 'groupChatOnly'] },
    {
      case: 'news from two services',
      sources: { learning: { news_enabled: true }, engagement: {} },
      features: ['zuno', 'engagement'],
    },
    {
      case: 'a learning account that waits for approval',
      sources: { learning: { goals_enabled: true }, isZunoPending: true },
      features: [],
    },
    {
      case: 'products without settings of their own',
      sources: { products: operatorProducts({ kivEnabled: true, complianceEnabled: true }) },
      features: ['kivStaff', 'compliance'],
    },
    {
      case: 'gamification that somebody has switched off',
      sources: {
        gamification: {
          operatorStatus: GamificationStatusType.Enabled,
          adminStatus: GamificationStatusType.Disabled,
        },
      },
      features: [],
    },
    {
      case: 'gamification',
      sources: {
        gamification: {
          operatorStatus: GamificationStatusType.Enabled,
          adminStatus: GamificationStatusType.Enabled,
        },
      },
      features: ['gamification'],
    },
    {
      case: 'worked time in the staff menu',
      sources: staff({}, [
        { Id: 1, Active: false },
        { Id: 9, Active: true },
      ]),
      features: ['showWorkedTime'],
    },
  ])('switches on $features for $case', ({ sources, features }) => {
    expect(enabledFeatures(sources)).toEqual(features);
  });

  it.each([
    { profile: { VisiblePastWeeksTA: 4, ShiftsWeeksAgo: 2, ShiftsFutureWeeks: 3 }, weeks: [4, 2, 3] },
    { profile: { VisiblePastWeeksTA: 0, ShiftsWeeksAgo: 0 }, weeks: [1, 0, 0] },
  ])('goes back and ahead by $weeks weeks for $profile', ({ profile, weeks }) => {
    const settings = mapSettings(staff(profile)).filter(({ value }) => value !== undefined);
    const enabled = weeks[0] === 4;
    expect(settings).toEqual([
      { featureKey: 'visiblePastWeeksTA', enabled, value: weeks[0] },
      { featureKey: 'shiftsWeeksAgo', enabled, value: weeks[1] },
      { featureKey: 'shiftsFutureWeeks', enabled, value: weeks[2] },
    ]);
  });

  it('lists every feature, on or off, so that the app never asks for one that is missing', () => {
    expect(mapSettings({})).toHaveLength(46);
  });
});
