import { Injectable, inject } from '@angular/core';
import { FirstRequests, NavigationLinks, SettingsService, pause, whenIdle } from '@app/core';
import { HomeFeedService, findFirstRoom } from '@app/engagement';
import { TilesService } from '@app/tile-lists';
import { KivStaffService } from '@app/time-and-attendance';
import { EMPTY, Observable, catchError, concatMap, first, firstValueFrom, from, switchMap } from 'rxjs';

const { Feed, KivShiftsAndAbsences, KivStaff, Required, Schedule } = NavigationLinks;

/** Has the pages that people open next begin as early the first time as they do later on. */
@Injectable({ providedIn: 'root' })
export class NextPages {
  private readonly feedService = inject(HomeFeedService);
  private readonly firstRequests = inject(FirstRequests);
  private readonly settingsService = inject(SettingsService);
  private readonly staffService = inject(KivStaffService);
  private readonly tilesService = inject(TilesService);

  /** Says what each of them waits for before it shows anything. */
  foresee(): Observable<unknown> {
    const { staffService, tilesService } = this;
    const getShift = () => [staffService.getEmployeeStatusWithoutUnit(), staffService.getNextShift()];
    const pages = {
      [Schedule.link]: () => this.getSchedule(),
      [Required.link]: () => [tilesService.getRequiredLearning()],
      [KivStaff.link]: getShift,
      [KivShiftsAndAbsences.link]: getShift,
      ...(this.settingsService.isSettingEnabled('engagement') && { [Feed.link]: () => this.getFeed() }),
    };
    return from(new Promise<void>(whenIdle)).pipe(
      switchMap(() => Object.entries(pages)),
      concatMap(([page, getRequests]) =>
        from(pause()).pipe(switchMap(() => this.firstRequests.foresee(page, getRequests))),
      ),
      catchError(() => EMPTY), // they begin later then
    );
  }

  private getSchedule(): Observable<unknown>[] {
    const { staffService, tilesService } = this;
    const absences$ = staffService.kivUserData$.pipe(
      first(Boolean),
      switchMap(({ id, unitId }) => staffService.getAbsences(id, unitId)),
    );
    return [
      tilesService.getSchedule(),
      tilesService.getTrainingSessions(),
      tilesService.getSurveys(),
      ...(this.settingsService.isSettingEnabled('kivStaff') ? [staffService.getShifts(), absences$] : []),
    ];
  }

  /** Only its rooms tell which one opens. */
  private async getFeed(): Promise<Observable<unknown>[]> {
    const rooms$ = this.feedService.getRooms();
    const room = findFirstRoom(await firstValueFrom(rooms$));
    return room?.roomType === 'feed_room' ? [rooms$, this.feedService.getRoomPosts(room.id, 1)] : [rooms$];
  }
}
