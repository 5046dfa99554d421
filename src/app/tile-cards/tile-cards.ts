/*
 * Maps the type of an item to the component that draws it, together with the names of the extra
 * inputs that this component takes and flags for how the tile behaves. The item itself is not
 * among those inputs: it goes to "tile", unless the entry names another input, as the two cards of
 * the feed do with "previewItem". An entry has to keep step with its component: the card for
 * external training reads both the list and the collection's title, so both names stand in its
 * entry. The imports are static, so loading the table loads these components with it.
 */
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

/**
 * One object shared by three kinds, additional, bitesize and optional learning, which differ in
 * their items but not in their card. A change here reaches all three, and writing to one entry at
 * run time would change the others as well. A kind that needs another input or flag should get an
 * entry of its own. The two inputs matter for the address: a resource tapped in a collection opens
 * under learning/collections/explore and carries the collection's title in its query, while the
 * same card in the explore list opens under learning/explore.
 */
const LEARNING: TileCard = {
  component: TileLearningComponent,
  inputs: ['navigationOption', 'collectionTitle'],
  hasHint: true,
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
  survey: { component: TileSurveyComponent, hasHint: true },
  collection: { component: TileCollectionComponent, inputs: ['navigationOption'], hasHint: true },
  'additional-learning': LEARNING,
  'bitesize-resource': LEARNING,
  'optional-learning': LEARNING,
  'kiv-staff-next-shift': {
    component: TileShiftStaffComponent,
    inputs: ['allowNavigation'],
    hasHint: true,
  },
  'kiv-staff-working': {
    component: TileWorkingComponent,
    inputs: ['navigationOption', 'allowNavigation', 'forcedNavigation'],
    hasHint: true,
  },
  'kiv-staff-next-holiday': {
    component: TileNextHolidayComponent,
    inputs: ['allowNavigation'],
    hasHint: true,
  },
  'kiv-staff-shift-proposal': {
    component: TileShiftProposalComponent,
    inputs: ['allowNavigation'],
    hasHint: true,
    staysOnPage: true,
  },
  'knowledge-check': { component: TileKnowledgeCheckComponent, hasHint: true },
  challenge: { component: TileChallengeComponent, hasHint: true },
  'kiv-staff-document': { component: TileKivDocumentComponent, hasHint: true, staysOnPage: true },
  'recipe-card': { component: TileRecipeCardComponent, inputs: ['navigationOption'], hasHint: true },
  'daily-checks': { component: TileDailyChecksComponent, hasHint: true, hasOnlyButtons: true },
  'compliance-sop': { component: TileComplianceSopComponent, hasHint: true, hasOnlyButtons: true },
  post: { component: TileFeedPostComponent, tileInput: 'previewItem' },
  recognition: { component: TileFeedRecognitionComponent, tileInput: 'previewItem' },
  'external-link': { component: TileExternalLinkComponent },
};
