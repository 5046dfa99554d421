/*
 * Turns a flat list of changed procedures into one tile. The updates are grouped by location in a
 * single pass, and the tile carries both the groups and the total.
 */
import { Injectable, inject } from '@angular/core';
import { I18nService, Mapper } from '@app/core';
import { ComplianceLocation, Tile, TileDetailType } from '@app/tiles';
import { complianceAddress } from './compliance-address';

export interface ProcedureUpdatesReply {
  /**
   * An identifier may be a number or a string. As an object key both become text, so 9 and '9'
   * fall into one group.
   */
  ProcedureUpdates: { LocationId: number | string; LocationName: string; LocalDashboardRoute: string }[];
}

/** The procedures that have changed, counted by location. */
@Injectable({ providedIn: 'root' })
export class ComplianceSopTileMapper implements Mapper<ProcedureUpdatesReply, Tile> {
  private readonly i18n = inject(I18nService);

  map({ ProcedureUpdates: updates }: ProcedureUpdatesReply): Tile {
    // Puts whole numbers in ascending order, and has no prototype that an identifier could name.
    const byId: Record<string, ComplianceLocation> = Object.create(null);
    for (const { LocationId: id, LocationName: name, LocalDashboardRoute: route } of updates) {
      // The first update of a location sets its name and address; later ones only raise the count.
      // Updates for 9, 2 and 9 give counts of 1 for location 2 and 2 for location 9.
      byId[id] ??= { name, url: complianceAddress(route), updates: 0 };
      byId[id].updates++;
    }
    // With one location the tile gets its address directly. With none or several, url stays
    // undefined.
    const complianceLocations = Object.values(byId);
    return {
      id: 1,
      type: TileDetailType.ComplianceSop,
      title: this.i18n.translate('compliance.procedures'),
      url: complianceLocations.length === 1 ? complianceLocations[0].url : undefined,
      complianceLocations,
      totalComplianceUpdates: updates.length,
    };
  }
}
