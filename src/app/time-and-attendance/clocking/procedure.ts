import { HttpErrorResponse } from '@angular/common/http';
import { ErrorHandler } from '@angular/core';
import { nameFailure } from '@app/core';
import { ModalRef } from '@app/ui';
import {
  Observable,
  ObservableInput,
  ReplaySubject,
  filter,
  firstValueFrom,
  from,
  takeUntil,
  throwIfEmpty,
} from 'rxjs';
import { AvailableActions } from '../kiv-staff-types';

/** Without the staff record, the work status or the open clock-in there is nothing to send. */
export class MissingRecordError extends Error {}

/** Nothing is left to wait for: what would follow is not done, and nobody needs to hear of it. */
export class CalledOffError extends Error {}

export const firstOrCallOff = <Value>(source$: Observable<Value>): Promise<Value> =>
  firstValueFrom(source$.pipe(throwIfEmpty(() => new CalledOffError())));

/**
 * What one tap on an action has led to so far. Nothing of it reaches the next one: whoever still waits for something
 * when it ends gets a `CalledOffError`.
 */
export class Procedure {
  selectedUnitId?: number;
  selectedJobId?: number;
  selectedLocationsId?: number;
  selectedBreak?: number;

  /** Whether the employee has something to do before it goes on, and knows it. */
  awaitsEmployee = false;
  private readonly ended = new ReplaySubject<void>(1);

  constructor(
    readonly type: AvailableActions,
    private readonly errorHandler: ErrorHandler,
  ) {}

  wait<Value>(source: ObservableInput<Value>): Promise<Value> {
    return firstOrCallOff(from(source).pipe(takeUntil(this.ended)));
  }

  async waitForEmployee<Value>(source: ObservableInput<Value>): Promise<Value> {
    this.awaitsEmployee = true;
    const value = await this.wait(source);
    this.awaitsEmployee = false;
    return value;
  }

  /** Closing the pop-up in any other way than by its confirmation calls everything off. */
  async confirm(popup: ModalRef<unknown, boolean>): Promise<void> {
    try {
      await this.waitForEmployee(popup.afterClosed$.pipe(filter(({ data }) => data === true)));
    } finally {
      popup.closeRef();
    }
  }

  /** Yields what to say if it has failed. */
  async attempt(step: () => Promise<void>): Promise<string | undefined> {
    try {
      await step();
      return undefined;
    } catch (error) {
      if (error instanceof CalledOffError) throw error;
      const isExpected = error instanceof HttpErrorResponse || error instanceof MissingRecordError;
      if (!isExpected) this.errorHandler.handleError(error);
      return nameFailure(error);
    }
  }

  end(): void {
    this.ended.next();
  }
}
