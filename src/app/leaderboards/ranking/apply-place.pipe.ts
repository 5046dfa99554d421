import { Pipe, PipeTransform } from '@angular/core';
import { LeaderboardPlace } from './ranking.models';

const PLACES = new Map<number, string>([
  [LeaderboardPlace.First, 'first'],
  [LeaderboardPlace.Second, 'second'],
  [LeaderboardPlace.Third, 'third'],
]);

/** Names the medal of a place. */
@Pipe({ name: 'applyPlace' })
export class ApplyPlacePipe implements PipeTransform {
  transform(place: number): string {
    return PLACES.get(place) ?? '';
  }
}
