import { I18nService, LearningSection, SettingsService } from '@app/core';
import { CareerSection } from './career-section';
import { TabItem } from './tab-item';

interface SectionTab {
  key: LearningSection | CareerSection;
  label: string;
  /** All of these features must be on. */
  features?: string[];
}

const HOME_TABS: SectionTab[] = [
  { key: LearningSection.Home, label: 'common.dashboard' },
  { key: LearningSection.HomeRequired, label: 'common.required.label' },
  { key: LearningSection.HomeRecommended, label: 'common.recommended.label', features: ['zuno'] },
  { key: LearningSection.Favourites, label: 'common.favourites.label' },
];

const CAREER_TABS: SectionTab[] = [
  { key: LearningSection.CareerRequired, label: 'common.required.label' },
  { key: LearningSection.CareerRecommended, label: 'common.recommended.label', features: ['zuno'] },
  { key: CareerSection.Appraisals, label: 'menu.career.appraisals', features: ['appraisals'] },
  { key: CareerSection.Workbooks, label: 'menu.career.workbooks', features: ['workbooks'] },
  { key: CareerSection.Competences, label: 'menu.career.competences', features: ['competences'] },
  { key: CareerSection.Goals, label: 'menu.career.goals', features: ['goals'] },
  { key: CareerSection.Map, label: 'menu.career.map', features: ['careerMap'] },
  { key: CareerSection.Evaluations, label: 'menu.career.evaluations', features: ['evaluations'] },
  { key: CareerSection.CareerCompleted, label: 'common.completed' },
];

const LEARNING_TABS: SectionTab[] = [
  { key: LearningSection.Required, label: 'common.required.label' },
  { key: LearningSection.Recommended, label: 'common.recommended.label', features: ['zuno'] },
  {
    key: LearningSection.ExploreLearning,
    label: 'menu.learning.explore',
    features: ['zuno', 'optionalLearning'],
  },
  { key: LearningSection.Collections, label: 'menu.career.collections', features: ['zuno', 'collections'] },
  {
    key: LearningSection.KnowledgeChecks,
    label: 'menu.learning.knowledge-checks',
    features: ['zuno', 'knowledgeChecks'],
  },
  {
    key: LearningSection.ExternalTraining,
    label: 'menu.learning.external-training',
    features: ['zuno', 'externalTraining'],
  },
  { key: LearningSection.Completed, label: 'goals.completed-goals', features: ['zuno'] },
];

/** Makes the tabs of an area: the sections that the operator has switched on. Their keys lead to `NavigationLinks`. */
type BuildTabs = (settings: SettingsService, i18n: I18nService, activeKey: string) => TabItem[];

export const buildHomeTabs: BuildTabs = (...context) => buildTabs(HOME_TABS, ...context);
export const buildCareerTabs: BuildTabs = (...context) => buildTabs(CAREER_TABS, ...context);
export const buildLearningTabs: BuildTabs = (...context) => buildTabs(LEARNING_TABS, ...context);

/** For the lists that both the home and the career area have: the tabs of the area that the list was opened in. */
export const buildSectionTabs: BuildTabs = (settings, i18n, activeKey) => {
  switch (activeKey) {
    case LearningSection.HomeRequired:
    case LearningSection.HomeRecommended:
      return buildHomeTabs(settings, i18n, activeKey);
    case LearningSection.CareerRequired:
    case LearningSection.CareerRecommended:
    case LearningSection.CareerCompleted:
      return buildCareerTabs(settings, i18n, activeKey);
    default:
      return [];
  }
};

function buildTabs(tabs: SectionTab[], ...[settings, i18n, activeKey]: Parameters<BuildTabs>): TabItem[] {
  return tabs
    .filter(({ features = [] }) => features.every((feature) => settings.isSettingEnabled(feature)))
    .map(({ key, label }) => ({ key, label: i18n.translate(label), active: key === activeKey }));
}
