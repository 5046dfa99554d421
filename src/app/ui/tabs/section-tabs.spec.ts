import { TestBed } from '@angular/core/testing';
import { I18nService, SettingsService } from '@app/core';
import { provideTexts, useFeatures } from '@app/core/testing';
import { buildCareerTabs, buildHomeTabs, buildLearningTabs, buildSectionTabs } from './section-tabs';

const LEARNING = ['optionalLearning', 'collections', 'knowledgeChecks', 'externalTraining'];
const CAREER = ['appraisals', 'workbooks', 'competences', 'goals', 'careerMap', 'evaluations'];

// The active tab stands in brackets.
it.each([
  { build: buildHomeTabs, active: 'Home', on: [], tabs: '[Dashboard] Required Favourites' },
  {
    build: buildHomeTabs,
    active: 'Completed',
    on: ['zuno'],
    tabs: 'Dashboard Required Recommended Favourites',
  },
  { build: buildCareerTabs, active: 'CareerRequired', on: [], tabs: '[Required] Completed' },
  {
    build: buildCareerTabs,
    active: 'Goals',
    on: ['zuno', ...CAREER],
    tabs: 'Required Recommended Appraisals Workbooks Competences [Goals] Career mapping Evaluations Completed',
  },
  { build: buildLearningTabs, active: 'Required', on: LEARNING, tabs: '[Required]' },
  {
    build: buildLearningTabs,
    active: 'Learning',
    on: ['zuno', ...LEARNING],
    tabs: 'Required Recommended [Explore learning] Collections Knowledge checks External training Completed',
  },
  { build: buildSectionTabs, active: 'HomeRequired', on: [], tabs: 'Dashboard [Required] Favourites' },
  { build: buildSectionTabs, active: 'CareerCompleted', on: [], tabs: 'Required [Completed]' },
  { build: buildSectionTabs, active: 'Favourites', on: ['zuno'], tabs: '' },
])('$build.name offers "$tabs" with $on', ({ build, active, on, tabs }) => {
  TestBed.configureTestingModule({ providers: [provideTexts()] });
  const settings = TestBed.inject(SettingsService);
  useFeatures(...on);
  const built = build(settings, TestBed.inject(I18nService), active);
  expect(built.map((tab) => (tab.active ? `[${tab.label}]` : tab.label)).join(' ')).toBe(tabs);
});
