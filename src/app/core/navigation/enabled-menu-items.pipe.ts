import { Pipe, PipeTransform } from '@angular/core';
import { NavigationLink } from './navigation-links';

/** What a menu shows of its items. Impure, because the items are switched on and off in place. */
@Pipe({ name: 'enabledMenuItems', pure: false })
export class EnabledMenuItemsPipe implements PipeTransform {
  transform(items: NavigationLink[] | null | undefined, needsIcon = false): NavigationLink[] | undefined {
    return items?.filter(
      ({ enabled, featureKeys, icon }) =>
        (enabled || featureKeys?.includes('calendar')) && (!needsIcon || icon),
    );
  }
}
