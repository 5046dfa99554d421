import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { openWindow } from '@shared/open-window';
import {
  AsyncSubject,
  BehaviorSubject,
  Observable,
  Subject,
  defer,
  forkJoin,
  ignoreElements,
  merge,
  of,
  takeUntil,
  tap,
} from 'rxjs';
import { AUTH_SERVICE_TOKEN } from '../auth/auth.service';
import { SettingsService } from '../configuration/settings.service';
import { MapperService } from '../mapping/mapper.service';
import { ApiService } from '../settings/api.service';
import { environment } from '../settings/environment';
import { CurrentUserInfoMapper, LearnerReply, PlatformUserReply } from './current-user-info.mapper';
import { EmployeeReply, EngagementUserInfoMapper } from './engagement-user-info.mapper';
import { UserInfo } from './user.models';

/** What the user may do with a colleague. */
export interface EmployeeActionsReply {
  can_recognize: boolean;
  can_chat: boolean;
}

/** Who uses the app, and how colleagues appear to them. */
@Injectable({ providedIn: 'root' })
export class UserService {
  private readonly api = inject(ApiService);
  private readonly authService = inject(AUTH_SERVICE_TOKEN);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);
  private readonly router = inject(Router);
  private readonly settingsService = inject(SettingsService);

  private readonly currentUser = new BehaviorSubject<UserInfo | null>(null);
  private readonly cleared = new Subject<void>();
  private loading?: Observable<UserInfo>;

  /** Null until somebody has had the user loaded. */
  readonly currentUser$ = this.currentUser.asObservable();

  /**
   * The first caller, and every one that forces it, loads the user: the stream gives them once or fails.
   * Everybody else follows the user of the whole app, who is null while the first load runs, and hears when it fails.
   */
  getUserInfo(force = false): Observable<UserInfo | null> {
    return defer(() => {
      if (this.currentUser.value && !force) return this.currentUser;
      if (!this.loading || force) return this.loadUser();
      return merge(this.currentUser, this.loading.pipe(ignoreElements()));
    });
  }

  /** Forgets the user. A load that is still under way leaves nothing behind. */
  clear(): void {
    this.cleared.next();
    this.currentUser.next(null);
  }

  getCoworkerInfo(id: number | string): Observable<UserInfo> {
    const url = this.api.engagement(environment.getEngUserInfoApiEndpoint, id);
    return this.http.get<EmployeeReply>(url).pipe(this.mapper.map(EngagementUserInfoMapper));
  }

  getEngUserActions(id: number | string): Observable<EmployeeActionsReply> {
    const url = this.api.engagement(environment.getEngUserActionsApiEndpoint, id);
    return this.http.get<EmployeeActionsReply>(url);
  }

  /** Whether customers may review the user. */
  setCustomerReviews(enabled: boolean): Observable<unknown> {
    const url = this.api.engagement(environment.engagementUpdateEmployeeReviewStatus);
    return this.http.patch(url, { enabled }).pipe(tap(() => this.changeUser({ reviewEnabled: enabled })));
  }

  updateRemainingRecognitions(remainingRecognitionsCount: number): void {
    this.changeUser({ remainingRecognitionsCount });
  }

  navigateToUserProfile(id?: number | string | null, newTab = false): void {
    if (!id) return;
    const isOwn = `${id}` === `${this.currentUser.value?.id}`;
    const address = isOwn ? '/profile' : `/profile/${id}`;
    if (newTab) openWindow(location.origin + address);
    else void this.router.navigateByUrl(address, { onSameUrlNavigation: 'reload' });
  }

  private changeUser(changes: Partial<UserInfo>): void {
    const user = this.currentUser.value;
    if (user) this.currentUser.next({ ...user, ...changes });
  }

  private loadUser(): Observable<UserInfo> {
    const finish = () => {
      this.loading = undefined;
    };
    // Others may wait for the user, so the load goes on when the one who began it leaves.
    const loadedUser = new AsyncSubject<UserInfo>();
    this.loading = loadedUser;
    forkJoin({
      learner: this.getLearner(),
      employee: this.getEmployee(),
      platformUser: this.getPlatformUser(),
    })
      .pipe(
        this.mapper.map(CurrentUserInfoMapper),
        takeUntil(this.cleared),
        tap({ next: (user) => this.currentUser.next(user), error: finish, complete: finish }),
      )
      .subscribe(loadedUser);
    return loadedUser;
  }

  private getLearner(): Observable<LearnerReply | undefined> {
    if (!this.settingsService.isSettingEnabled('zuno')) return of(undefined);
    return this.http.get<LearnerReply>(this.api.learning(environment.currentUserInfoApiEndpoint));
  }

  private getEmployee(): Observable<EmployeeReply | undefined> {
    if (!this.settingsService.isSettingEnabled('engagement')) return of(undefined);
    const url = this.api.engagement(environment.loggedUserInfoApiEndpoint);
    return this.http.get<EmployeeReply>(url, { params: { show_chat_token: true } });
  }

  private getPlatformUser(): Observable<PlatformUserReply | undefined> {
    if (!this.authService.isPlatformUser || !this.authService.hasOsPermission()) return of(undefined);
    const { defaultOperatorId, userId } = this.authService.osConfig ?? {};
    if (!defaultOperatorId) return of(undefined);
    const path = environment.getOrvelOSUserInfoApiEndpoint;
    return this.http.get<PlatformUserReply>(this.api.operatorPlatform(path, defaultOperatorId, userId));
  }
}
