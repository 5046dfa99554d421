import { Injectable } from '@angular/core';
import { Mapper } from '../mapping/mapper.service';

/** The learning service's names of the texts that operators may word themselves, and our keys of these texts. */
const CustomLabelKey = {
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
} as const;

/** Gives no key for a name that another app uses. */
@Injectable({ providedIn: 'root' })
export class CustomLabelKeyMapper implements Mapper<string, string | undefined> {
  map(name: string): string | undefined {
    return Object.hasOwn(CustomLabelKey, name)
      ? CustomLabelKey[name as keyof typeof CustomLabelKey]
      : undefined;
  }
}
