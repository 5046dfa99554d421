import { Injectable, inject } from '@angular/core';
import { I18nService, Mapper, readDate } from '@app/core';
import { Tile } from '@app/tiles';
import { MapperUtils } from '../mapper-utils';
import { ShiftProposal } from './shift-proposal.mapper';

@Injectable({ providedIn: 'root' })
export class ShiftProposalTileMapper implements Mapper<ShiftProposal, Tile> {
  private readonly i18n = inject(I18nService);
  private readonly mapperUtils = inject(MapperUtils);

  map(proposal: ShiftProposal): Tile {
    return {
      id: 0,
      type: 'kiv-staff-shift-proposal',
      title: this.i18n.translate('common.kiv-staff.shift-proposal'),
      subTitle: this.i18n.translate('tile.shift-finder'),
      icon: 'briefcase-clock',
      isJob: false,
      isShiftProposal: true,
      isCurrent: true,
      dueDate: readDate(proposal.expirationDate),
      ...this.mapperUtils.getProposalDetails(proposal),
    };
  }
}
