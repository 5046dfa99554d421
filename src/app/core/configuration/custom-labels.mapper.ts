import { Injectable, inject } from '@angular/core';
import { Mapper } from '../mapping/mapper.service';
import { CustomLabel } from './configuration.models';
import { CustomLabelKeyMapper } from './custom-label-key.mapper';

type LabelsReply = Record<string, string | null>;

@Injectable({ providedIn: 'root' })
export class CustomLabelsMapper implements Mapper<LabelsReply, CustomLabel[]> {
  private readonly keyMapper = inject(CustomLabelKeyMapper);

  map(reply: LabelsReply): CustomLabel[] {
    return Object.entries(reply).flatMap(([name, text]) => {
      const labelKey = this.keyMapper.map(name);
      return labelKey ? [{ labelKey, labelValue: text || undefined }] : [];
    });
  }
}
