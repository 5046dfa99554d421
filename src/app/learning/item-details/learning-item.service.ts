import { Injectable } from '@angular/core';
import { Tile } from '@app/tiles';
import { BehaviorSubject } from 'rxjs';

/** The learning item whose details drawer is open. A screen opens it with an item and closes it with null. */
@Injectable({ providedIn: 'root' })
export class LearningItemService {
  readonly initialDataSrc$ = new BehaviorSubject<Tile | null>(null);
  readonly initLearningItemData$ = this.initialDataSrc$.asObservable();
}
