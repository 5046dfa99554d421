import { DestroyRef, Injectable, inject, signal } from '@angular/core';

export enum AutoSaveStatus {
  loading,
  justCompleted,
  /** Some time after the autosave. */
  time,
  error,
  /** After a save that the user has asked for. */
  lastSave,
}

export interface AutoSaveEvent {
  type: AutoSaveStatus;
  /** Of the last save that went well; none before the first. */
  time?: Date;
}

const NEWS_MS = 30_000;

/** How the saves of the page that provides this are going. A form saves by itself wherever it finds one. */
@Injectable()
export class AutoSaveService {
  private readonly lastEvent = signal<AutoSaveEvent | null>(null);
  readonly saveAction = this.lastEvent.asReadonly();
  private timer?: ReturnType<typeof setTimeout>;

  constructor() {
    inject(DestroyRef).onDestroy(() => clearTimeout(this.timer));
  }

  forget(): void {
    clearTimeout(this.timer);
    this.lastEvent.set(null);
  }

  report(type: AutoSaveStatus): void {
    clearTimeout(this.timer);
    const hasSaved = type === AutoSaveStatus.justCompleted || type === AutoSaveStatus.lastSave;
    this.lastEvent.update((former) => ({ type, time: hasSaved ? new Date() : former?.time }));
    if (type === AutoSaveStatus.justCompleted)
      this.timer = setTimeout(() => this.report(AutoSaveStatus.time), NEWS_MS);
  }
}
