import { Injectable, inject } from '@angular/core';
import { I18nService, LearningSection, environment, isBeforeToday, readDate, readDay } from '@app/core';
import { toSlugTitle } from '../model/slug-title';
import { isStatus } from '../model/status-words';
import { Tile } from '../model/tile';
import { toTileType } from '../model/tile-types';

/** An item of the learning service's lists. */
export interface LearningItemReply {
  id: number;
  title: string;
  resource_type: string;
  subtitle?: string;
  description?: string;
  status?: string;
  location?: string;
  time?: string;
  due_date?: string | null;
  start_date?: string | null;
  end_date?: string | null;
  image_url?: string;
  url?: string;
  comment_count?: number;
  favourite?: boolean;
  extras?: {
    appraiser?: string;
    first_block_id?: number;
    completed_percentage?: number | null;
    classification_name?: string;
    start_date?: string | null;
    end_date?: string | null;
    score?: number | null;
  } | null;
}

/** What the completed list says of optional learning and of bitesize content. */
export interface CompletedLearningItemReply {
  learning_item_id: number;
  title: string;
  resource_type: string;
  sub_resource_type?: string;
  image_url?: string;
  favourite?: boolean;
  status?: string;
}

/** For challenges without a picture of their own. */
export const CHALLENGE_PICTURE = '/assets/images/shared/empty-states-illustrations/challenge-thumbnail.png';

/** Turns what the learning service lists into tiles. */
@Injectable({ providedIn: 'root' })
export class LearningItemTileMapper {
  private readonly i18n = inject(I18nService);

  /** The category is the list that the item was fetched for. */
  mapLearningItemToTile(item: LearningItemReply, assignmentCategory?: LearningSection): Tile {
    const tile = Object.assign(mapCommonFields(item), { assignmentCategory });
    const { resource_type: type, extras } = item;
    if (type === 'training_session') return tile;
    return Object.assign(tile, {
      isOverdue: isBeforeToday(tile.dueDate) && this.isOpen(item),
      imageUrl: type === 'challenge' ? item.image_url || CHALLENGE_PICTURE : item.image_url,
      firstBlockId: type === 'knowledge_check' ? extras?.first_block_id : undefined,
      completedPercentage: extras?.completed_percentage,
      score: extras?.score ?? null,
      challengeEndDate: readDate(extras?.end_date),
      extras: Object.assign(readPeriod(extras), { classification: extras?.classification_name }),
    });
  }

  /** The schedule shows neither pictures nor what is overdue. */
  mapScheduleItemToTile(item: LearningItemReply): Tile {
    const tile = mapCommonFields(item);
    const { resource_type: type, extras } = item;
    if (type === 'training_session') return tile;
    return {
      ...tile,
      completedPercentage: extras?.completed_percentage || (type === 'goal' ? 0 : null),
      extras: tile.isBooking ? readPeriod(extras) : { classification: extras?.classification_name },
    };
  }

  mapCompletedLearningItemToTile(item: CompletedLearningItemReply): Tile {
    return {
      id: item.learning_item_id,
      type: toTileType(item.resource_type),
      learningType: item.sub_resource_type,
      title: item.title,
      slugTitle: encodeWithBrackets(item.title),
      status: item.status,
      isFavourite: item.favourite,
      durationMins: 0,
      isBitesizeLearning: item.resource_type === 'bitesize_resource',
      imageUrl: item.image_url,
    };
  }

  private isOpen({ status }: LearningItemReply): boolean {
    return (
      isStatus(status, 'common.incomplete', this.i18n) ||
      isStatus(status, 'noticeboard.status-unread', this.i18n)
    );
  }
}

/** Addresses of completed content keep their brackets. Left as they are, the router would take them for its own. */
const encodeWithBrackets = (title: string) =>
  encodeURIComponent(title).replaceAll('(', '%28').replaceAll(')', '%29');

/** What all lists show of an item. Those with thousands of items feel each object that is spread into another one. */
function mapCommonFields(item: LearningItemReply): Tile {
  const { resource_type: type } = item;
  const isBooking = type === 'training_session_booking';
  const tile: Tile = {
    id: item.id,
    type: isBooking ? 'training-session' : toTileType(type),
    title: item.title,
    slugTitle: toSlugTitle(item.title),
    dueDate: readDay(item.due_date),
    time: item.time,
    location: item.location,
  };
  if (type === 'training_session') {
    return Object.assign(tile, {
      description: item.subtitle,
      status: '',
      url: environment.trainingSessionByIdApiEndpoint.replace('{0}', String(item.id)),
      extras: readPeriod(item),
    });
  }
  return Object.assign(tile, {
    isBooking: isBooking || undefined,
    isBitesizeLearning: type === 'bitesize_resource' || undefined,
    description: item.description,
    status: item.status,
    commentCount: item.comment_count ?? 0,
    isFavourite: item.favourite,
    appraiser: item.extras?.appraiser,
    url: item.url,
  });
}

function readPeriod(period?: Pick<LearningItemReply, 'start_date' | 'end_date'> | null) {
  return { startDate: readDate(period?.start_date), endDate: readDate(period?.end_date) };
}
