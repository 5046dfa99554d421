import { Injectable, inject, linkedSignal, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { UserService } from '@app/core';
import { TileFilterParameters, TileFiltersService } from '@app/tiles';
import { EMPTY, catchError, first } from 'rxjs';
import { FiltersGroupType, filtersGroupConfig } from './filters-group';

/** The filters of what people may learn. A list opens with what suits the user's job role. */
@Injectable()
export class LearningFiltersService extends TileFiltersService {
  private readonly user = toSignal(
    inject(UserService)
      .getUserInfo()
      .pipe(
        first((user) => !!user),
        catchError(() => EMPTY),
      ),
  );
  override readonly settings = signal(filtersGroupConfig[FiltersGroupType.ExploreLearning]);
  protected override readonly ignoresCase = true;
  protected override readonly chosenTags = linkedSignal(() => this.user()?.jobRoleTags ?? []);

  override reset(earlier?: TileFilterParameters): void {
    this.chosenTags.set([]);
    super.reset(earlier);
  }
}
