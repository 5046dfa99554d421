import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';

export interface RequiredOverviewReply {
  total: number;
  completed_items: number;
}

/** How much the user has done of what is required. */
export interface RequiredOverview {
  total: number;
  completedItems: number;
}

@Injectable({ providedIn: 'root' })
export class RequiredOverviewMapper implements Mapper<RequiredOverviewReply, RequiredOverview> {
  map({ total, completed_items: completedItems }: RequiredOverviewReply): RequiredOverview {
    return { total, completedItems };
  }
}
