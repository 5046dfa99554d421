import { Injectable } from '@angular/core';
import { TabItem } from './tab-item';

@Injectable({ providedIn: 'root' })
export class TabsService {
  /** Marks the entries where they are, and returns them as a new list for screens that compare lists. */
  setActiveTab(key: string, tabs: readonly TabItem[]): TabItem[] {
    for (const tab of tabs) tab.active = tab.key === key;
    return [...tabs];
  }
}
