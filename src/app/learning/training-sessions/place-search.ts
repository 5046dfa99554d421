import { inject } from '@angular/core';
import { compareDates } from '@app/core';
import { TilesService } from '@app/tile-lists';
import { Observable, forkJoin, map } from 'rxjs';
import { TrainingSessionService } from './training-session.service';

/**
 * Finds out whether the user has a place in a session, or waits for one. Only their schedule tells that, where an
 * invitation has another title.
 */
export function createPlaceSearch(): (sessionId: number) => Observable<boolean> {
  const tilesService = inject(TilesService);
  const trainingSessionService = inject(TrainingSessionService);
  return (sessionId) =>
    forkJoin([trainingSessionService.getTrainingSession(sessionId), tilesService.getSchedule()]).pipe(
      map(([session, tiles]) =>
        tiles.some(
          ({ extras, isBooking, title }) =>
            isBooking && title === session.title && !compareDates(extras?.startDate, session.startDate),
        ),
      ),
    );
}
