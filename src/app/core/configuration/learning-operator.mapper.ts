import { Injectable } from '@angular/core';
import { Mapper } from '../mapping/mapper.service';
import { DEFAULT_BRAND_COLOR, Operator, OperatorType } from './configuration.models';

/** An operator where the user learns. */
export interface LearningOperatorReply {
  id: number | string;
  title: string;
  image_url?: string | null;
  /** Its identifier on the platform; none when only this service knows it. */
  os_id?: number | string | null;
  is_pending?: boolean;
  default: boolean;
  primary_orvel_pavo_color?: string | null;
  primary_orvel_pavo_color_rgb?: number[] | null;
}

@Injectable({ providedIn: 'root' })
export class LearningOperatorMapper implements Mapper<LearningOperatorReply | null, Operator | null> {
  map(reply: LearningOperatorReply | null): Operator | null {
    const { color, colorR, colorG, colorB } = DEFAULT_BRAND_COLOR;
    return (
      reply && {
        id: reply.id,
        type: OperatorType.ZUNO,
        title: reply.title,
        imageUrl: reply.image_url,
        osId: reply.os_id,
        isPending: reply.is_pending,
        default: reply.default,
        primaryOrvelPavoColor: reply.primary_orvel_pavo_color ?? color,
        primaryOrvelPavoColorRgb: reply.primary_orvel_pavo_color_rgb ?? [colorR, colorG, colorB],
      }
    );
  }
}
