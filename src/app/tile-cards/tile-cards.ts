import { TileCard, TileCards } from '@app/tiles';
import { TileAppraisalComponent } from './tile-appraisal.component';
import { TileChallengeComponent } from './tile-challenge.component';
import { TileCollectionComponent } from './tile-collection.component';
import { TileCompetenceComponent } from './tile-competence.component';
import { TileComplianceSopComponent } from './tile-compliance-sop.component';
import { TileDailyChecksComponent } from './tile-daily-checks.component';
import { TileExternalLinkComponent } from './tile-external-link.component';
import { TileExternalTrainingComponent } from './tile-external-training.component';
import { TileFeedPostComponent } from './tile-feed-post.component';
import { TileFeedRecognitionComponent } from './tile-feed-recognition.component';
import { TileGoalComponent } from './tile-goal.component';
import { TileJobRoleComponent } from './tile-job-role.component';
import { TileKivDocumentComponent } from './tile-kiv-document.component';
import { TileKnowledgeCheckComponent } from './tile-knowledge-check.component';
import { TileLearningComponent } from './tile-learning.component';
import { TileNewsComponent } from './tile-news.component';
import { TileNextHolidayComponent } from './tile-next-holiday.component';
import { TileNoticeBoardComponent } from './tile-notice-board.component';
import { TileOnlineModuleComponent } from './tile-online-module.component';
import { TileRecipeCardComponent } from './tile-recipe-card.component';
import { TileShiftProposalComponent } from './tile-shift-proposal.component';
import { TileShiftStaffComponent } from './tile-shift-staff.component';
import { TileSurveyComponent } from './tile-survey.component';
import { TileTrainingSessionBookingComponent } from './tile-training-session-booking.component';
import { TileTrainingSessionComponent } from './tile-training-session.component';
import { TileWorkbookComponent } from './tile-workbook.component';
import { TileWorkingComponent } from './tile-working.component';

const LEARNING: TileCard = {
  component: TileLearningComponent,
  inputs: ['navigationOption', 'collectionTitle'],
  hoverText: 'title and type',
};

/** The card for every kind of item. All that this file brings is one piece, which the first tile of the app fetches. */
export const TILE_CARDS: TileCards = {
  appraisal: { component: TileAppraisalComponent, inputs: ['navigationOption', 'collectionTitle'] },
  module: { component: TileOnlineModuleComponent },
  noticeboard: { component: TileNoticeBoardComponent, inputs: ['navigationOption'] },
  news: { component: TileNewsComponent, inputs: ['navigationOption'] },
  workbook: { component: TileWorkbookComponent, inputs: ['navigationOption', 'collectionTitle'] },
  'external-training': {
    component: TileExternalTrainingComponent,
    inputs: ['navigationOption', 'collectionTitle'],
  },
  competence: { component: TileCompetenceComponent },
  'training-session': { component: TileTrainingSessionComponent, inputs: ['showButtons'] },
  'training-session-booking': {
    component: TileTrainingSessionBookingComponent,
    inputs: ['navigationOption', 'showButtons'],
  },
  goal: { component: TileGoalComponent, inputs: ['navigationOption', 'collectionTitle'] },
  'job-role': { component: TileJobRoleComponent, inputs: ['navigationOption'] },
  survey: { component: TileSurveyComponent, hoverText: 'title' },
  collection: { component: TileCollectionComponent, inputs: ['navigationOption'], hoverText: 'title' },
  'additional-learning': LEARNING,
  'bitesize-resource': LEARNING,
  'optional-learning': LEARNING,
  'kiv-staff-next-shift': {
    component: TileShiftStaffComponent,
    inputs: ['allowNavigation'],
    hoverText: 'title',
  },
  'kiv-staff-working': {
    component: TileWorkingComponent,
    inputs: ['navigationOption', 'allowNavigation', 'forcedNavigation'],
    hoverText: 'title',
  },
  'kiv-staff-next-holiday': {
    component: TileNextHolidayComponent,
    inputs: ['allowNavigation'],
    hoverText: 'title',
  },
  'kiv-staff-shift-proposal': {
    component: TileShiftProposalComponent,
    inputs: ['allowNavigation'],
    hoverText: 'title',
    staysOnPage: true,
  },
  'knowledge-check': { component: TileKnowledgeCheckComponent, hoverText: 'title' },
  challenge: { component: TileChallengeComponent, hoverText: 'title' },
  'kiv-staff-document': { component: TileKivDocumentComponent, hoverText: 'title', staysOnPage: true },
  'recipe-card': { component: TileRecipeCardComponent, inputs: ['navigationOption'], hoverText: 'title' },
  'daily-checks': { component: TileDailyChecksComponent, hoverText: 'title', hasOnlyButtons: true },
  'compliance-sop': { component: TileComplianceSopComponent, hoverText: 'title', hasOnlyButtons: true },
  post: { component: TileFeedPostComponent, tileInput: 'previewItem' },
  recognition: { component: TileFeedRecognitionComponent, tileInput: 'previewItem' },
  'external-link': { component: TileExternalLinkComponent },
};
