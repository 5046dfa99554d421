import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { HomeCarouselItem } from './feed.models';
import { keepTypedText } from './typed-text';

export interface HomeCarouselItemReply {
  type: string;
  id?: number | null;
  publish_at?: string | null;
  title: string;
  image_url?: string | null;
  preview_content?: string | null;
  end_date?: string | null;
  first_block_id?: number | null;
}

const PICTURES = '/assets/images/shared/empty-states-illustrations/';

@Injectable({ providedIn: 'root' })
export class HomeCarouselItemMapper implements Mapper<HomeCarouselItemReply, HomeCarouselItem> {
  map(reply: HomeCarouselItemReply): HomeCarouselItem {
    const defaultPicture = reply.type === 'PushSurvey' ? 'carousel-survey.svg' : 'tile-news.png';
    return {
      type: reply.type,
      id: reply.id,
      publishAt: reply.publish_at,
      title: reply.title,
      imageUrl: reply.image_url || PICTURES + defaultPicture,
      previewContent: keepTypedText(reply.preview_content ?? ''),
      endDate: reply.end_date,
      firstBlockId: reply.first_block_id,
    };
  }
}
