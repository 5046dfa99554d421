import { ModalRef } from '@app/ui';
import { ObservableInput, ReplaySubject, filter, firstValueFrom, from, takeUntil } from 'rxjs';
import { AvailableActions } from '../kiv-staff-types';

/**
 * What one tap on an action has led to so far. Nothing of it reaches the next one. Whoever still waits for something
 * when it is called off gets an `EmptyError`.
 */
export class Procedure {
  selectedUnitId?: number;
  selectedJobId?: number;
  selectedLocationsId?: number;
  selectedBreak?: number;

  private readonly ended = new ReplaySubject<void>(1);

  constructor(readonly type: AvailableActions) {}

  wait<Value>(source: ObservableInput<Value>): Promise<Value> {
    return firstValueFrom(from(source).pipe(takeUntil(this.ended)));
  }

  /** Closing the pop-up in any other way than by its confirmation calls everything off. */
  async confirm(popup: ModalRef<unknown, boolean>): Promise<void> {
    try {
      await this.wait(popup.afterClosed$.pipe(filter(({ data }) => data === true)));
    } finally {
      popup.closeRef();
    }
  }

  end(): void {
    this.ended.next();
  }
}
