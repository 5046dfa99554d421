import { Injectable } from '@angular/core';
import { Observable, Subject } from 'rxjs';

export enum AppEventType {
  UpdateModule = 'update-module',
  UpdateRequiredModule = 'update-required-module',
  UpdateRecommendedModule = 'update-recommended-module',
  SurveyCompleted = 'survey-completed',
  PostDeleted = 'post-deleted',
  PostUpdated = 'post-updated',
  EditPost = 'edit-post',
  CreatePost = 'create-post',
}

/** What the data is depends on the type: the post's `id`, the saved post, or nothing. */
export interface AppEvent<Data = unknown> {
  type: AppEventType;
  data?: Data;
}

/** One screen tells the others what has changed. Who listens later has missed it. */
@Injectable({ providedIn: 'root' })
export class EventNotifierService {
  private readonly events = new Subject<AppEvent>();

  emitEvent(event: AppEvent): void {
    this.events.next(event);
  }

  onEvent(): Observable<AppEvent> {
    return this.events.asObservable();
  }
}
