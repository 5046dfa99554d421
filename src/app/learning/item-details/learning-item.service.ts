import { Injectable, inject } from '@angular/core';
import { AppEventType, EventNotifierService, SessionService } from '@app/core';
import { Tile } from '@app/tiles';
import { BehaviorSubject } from 'rxjs';

/** Which lists a launched module belongs to. */
export type ModuleUpdate =
  AppEventType.UpdateModule | AppEventType.UpdateRequiredModule | AppEventType.UpdateRecommendedModule;

/** The learning item whose details drawer is open. A screen opens it with an item and closes it with null. */
@Injectable({ providedIn: 'root' })
export class LearningItemService {
  private readonly eventNotifier = inject(EventNotifierService);

  readonly initialDataSrc$ = new BehaviorSubject<Tile | null>(null);
  readonly initLearningItemData$ = this.initialDataSrc$.asObservable();
  /** What launched modules may have changed. The other screens hear of it when the drawer closes. */
  readonly notificationPermissionFlags = new Set<ModuleUpdate>();

  constructor() {
    inject(SessionService).ended$.subscribe(() => {
      this.notificationPermissionFlags.clear();
      this.initialDataSrc$.next(null);
    });
  }

  closeDrawer(): void {
    for (const type of this.notificationPermissionFlags) this.eventNotifier.emitEvent({ type });
    this.initialDataSrc$.next(null);
    this.notificationPermissionFlags.clear();
  }
}
