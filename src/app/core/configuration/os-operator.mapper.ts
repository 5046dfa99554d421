import { Injectable } from '@angular/core';
import { Mapper } from '../mapping/mapper.service';
import { Operator, OperatorType } from './configuration.models';

/** An operator where the user has a platform account. */
export interface OsOperatorReply {
  id: number | string;
  name: string;
  logoPath?: string | null;
  isDefault: boolean;
}

/** The platform knows no colours. */
@Injectable({ providedIn: 'root' })
export class OsOperatorMapper implements Mapper<OsOperatorReply | null, Operator | null> {
  map(reply: OsOperatorReply | null): Operator | null {
    return (
      reply && {
        id: reply.id,
        type: OperatorType.OS,
        title: reply.name,
        imageUrl: reply.logoPath,
        osId: reply.id,
        default: reply.isDefault,
        primaryOrvelPavoColor: '#fff',
        primaryOrvelPavoColorRgb: [0, 0, 0],
      }
    );
  }
}
