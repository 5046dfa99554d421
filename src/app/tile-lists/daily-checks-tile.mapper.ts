import { Injectable, inject } from '@angular/core';
import { I18nService, Mapper } from '@app/core';
import { Tile } from '@app/tiles';
import { complianceAddress } from './compliance-address';

export interface ComplianceOverviewReply {
  DailyScheduleRoute: string;
  CompliancePercent: number;
  AssignedOpenDeviationCount: number;
}

@Injectable({ providedIn: 'root' })
export class DailyChecksTileMapper implements Mapper<ComplianceOverviewReply, Tile> {
  private readonly i18n = inject(I18nService);

  map(overview: ComplianceOverviewReply): Tile {
    return {
      id: 0,
      type: 'daily-checks',
      title: this.i18n.translate('tile.daily-checks.todays-tasks'),
      url: complianceAddress(overview.DailyScheduleRoute),
      completedPercentage: overview.CompliancePercent,
      assignedOpenDeviationCount: overview.AssignedOpenDeviationCount,
    };
  }
}
