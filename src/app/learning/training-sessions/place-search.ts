import { inject } from '@angular/core';
import { compareDates } from '@app/core';
import { TilesService } from '@app/tile-lists';
import { Observable, forkJoin, map, of, switchMap } from 'rxjs';
import { TrainingSessionBookingService } from './training-session-booking.service';
import { TrainingSessionService } from './training-session.service';

/** Finds out whether the user has a place in a session, or waits for one. Only their schedule leads to the booking. */
export function createPlaceSearch(): (sessionId: number) => Observable<boolean> {
  const bookingService = inject(TrainingSessionBookingService);
  const tilesService = inject(TilesService);
  const trainingSessionService = inject(TrainingSessionService);
  return (sessionId) =>
    forkJoin([trainingSessionService.getTrainingSession(sessionId), tilesService.getSchedule()]).pipe(
      map(([session, tiles]) =>
        tiles.filter(
          ({ extras, isBooking, title }) =>
            isBooking && title === session.title && !compareDates(extras?.startDate, session.startDate),
        ),
      ),
      // It may have been cancelled, perhaps more than once.
      switchMap((bookings) =>
        bookings.length ? forkJoin(bookings.map(({ id }) => bookingService.hasPlace(id!))) : of([]),
      ),
      map((places) => places.includes(true)),
    );
}
