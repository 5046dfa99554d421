import { Injectable } from '@angular/core';
import { Mapper, isBeforeToday, readDate } from '@app/core';
import { Tile, TileDetailType } from '@app/tiles';

export interface PushSurveyReply {
  id: number;
  name: string;
  end_date?: string | null;
  first_block_id: number;
  cover_url?: string | null;
}

const PICTURE = '/assets/images/shared/empty-states-illustrations/tile-survey.png';

@Injectable({ providedIn: 'root' })
export class SurveyTileMapper implements Mapper<PushSurveyReply, Tile> {
  map(survey: PushSurveyReply): Tile {
    const dueDate = readDate(survey.end_date) ?? undefined;
    return {
      id: survey.id,
      type: TileDetailType.Survey,
      title: survey.name,
      dueDate,
      isOverdue: isBeforeToday(dueDate),
      firstBlockId: survey.first_block_id,
      imageUrl: survey.cover_url || PICTURE,
      status: 'Incomplete', // the service lists no others
    };
  }
}
