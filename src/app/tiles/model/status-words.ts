import { I18nService } from '@app/core';
import { LearningStatus } from './learning-vocabulary';
import { Tile } from './tile';

/** The words for a status that services send, by the key of their translation. */
const ENGLISH_STATUS = {
  'common.complete': LearningStatus.completed.toLowerCase(),
  'common.incomplete': 'incomplete',
  'goals.in-progress-goals': LearningStatus.inProgress.toLowerCase(),
  'noticeboard.read-status-value': 'read',
  'noticeboard.status-unread': 'unread',
  'training-session.status-invited': 'invited',
  'training-session-bookings.waiting-list-status-value': 'reserved',
};

/** Services send a status in English or in the user's language, in any case. */
export function isStatus(
  status: string | undefined | null,
  key: keyof typeof ENGLISH_STATUS,
  i18n: I18nService,
): boolean {
  const word = status?.toLowerCase();
  return !!word && (word === ENGLISH_STATUS[key] || word === i18n.translate(key).toLowerCase());
}

/** Whether the user is done with the item, as far as its list knows. */
export function isCompletedTile({ isCompleted, status, statusValue }: Tile, i18n: I18nService): boolean {
  const text = statusValue || status;
  return (
    !!isCompleted ||
    isStatus(text, 'common.complete', i18n) ||
    isStatus(text, 'noticeboard.read-status-value', i18n)
  );
}
