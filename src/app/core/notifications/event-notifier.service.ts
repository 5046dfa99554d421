import { Injectable } from '@angular/core';
import { Observable, Subject, filter } from 'rxjs';

export enum AppEventType {
  UpdateModule = 'update-module',
  UpdateRequiredModule = 'update-required-module',
  UpdateRecommendedModule = 'update-recommended-module',
  /** Or it has turned out to be over. */
  SurveyCompleted = 'survey-completed',
  /** While the page stays: usually another one follows. */
  BookingUpdated = 'booking-updated',
  PostDeleted = 'post-deleted',
  PostUpdated = 'post-updated',
  EditPost = 'edit-post',
  CreatePost = 'create-post',
}

/** What comes with an event; the others come alone. Data of an area's own types is added there: `feed.models.ts`. */
export interface AppEventData {
  [AppEventType.EditPost]: { id: number };
  [AppEventType.PostDeleted]: { id: number };
}

export type AppEvent<Type extends AppEventType = AppEventType> = Type extends keyof AppEventData
  ? { type: Type; data: AppEventData[Type] }
  : { type: Type; data?: undefined };

/** One screen tells the others what has changed. Who listens later has missed it. */
@Injectable({ providedIn: 'root' })
export class EventNotifierService {
  private readonly events = new Subject<AppEvent>();

  emitEvent(event: AppEvent): void {
    this.events.next(event);
  }

  on<Type extends AppEventType>(...types: Type[]): Observable<AppEvent<Type>> {
    const isHeard = (event: AppEvent): event is AppEvent<Type> => types.some((type) => type === event.type);
    return this.events.pipe(filter(isHeard));
  }
}
