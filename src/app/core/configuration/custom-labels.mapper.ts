import { Injectable } from '@angular/core';
import { Mapper } from '../mapping/mapper.service';
import { CustomLabel } from './configuration.models';

/** The learning service's names of the texts that operators may word themselves, and our keys of these texts. */
const CUSTOM_LABEL_KEYS = new Map(
  Object.entries({
    noticeboard_label: 'label.noticeboard',
    noticeboard_label_plural: 'label.noticeboard.plural',
    careers_label: 'menu.career',
    external_training_label: 'tile.external-training',
    external_training_label_plural: 'menu.learning.external-training',
    explore_learning_label: 'menu.learning.explore',
    competence_label: 'tile.competence',
    competence_label_plural: 'menu.career.competences',
    appraisal_label: 'tile.appraisal',
    appraisal_label_plural: 'menu.career.appraisals',
    workbook_label: 'tile.workbook',
    workbook_label_plural: 'menu.career.workbooks',
    training_label: 'tile.training-session',
    calendar_label: 'menu.schedule',
    news_label: 'tile.news',
    news_label_plural: 'menu.news',
    document_library_label: 'menu.document-library',
    external_links_label: 'tile.external-link',
    external_links_label_plural: 'common.external-links',
    mobile_feed_label: 'feed.title',
    goal_label: 'tile.goal',
    goal_label_plural: 'menu.career.goals',
    career_mapping_label: 'menu.career.map',
    collection_label: 'tile.collection',
    collection_label_plural: 'menu.career.collections',
    leaderboards_teams_type_branches: 'leaderboards.teams.type.branches',
    leaderboards_teams_type_departments: 'leaderboards.teams.type.departments',
    leaderboard_label_branch: 'leaderboard.label.branch',
    leaderboard_label_department: 'leaderboard.label.department',
  }),
);

/** By the service's names. */
type CustomLabelsReply = Record<string, string | null>;

/** Other apps have labels too: those without a key of ours are left out. */
@Injectable({ providedIn: 'root' })
export class CustomLabelsMapper implements Mapper<CustomLabelsReply, CustomLabel[]> {
  map(reply: CustomLabelsReply): CustomLabel[] {
    return Object.entries(reply).flatMap(([name, text]) => {
      const labelKey = CUSTOM_LABEL_KEYS.get(name);
      return labelKey ? [{ labelKey, labelValue: text || undefined }] : [];
    });
  }
}
