import { Injectable, Injector, inject } from '@angular/core';
import { Router } from '@angular/router';
import { BehaviorSubject } from 'rxjs';
import { PlatformService } from '../device/platform.service';
import { NavigationLinks } from '../navigation/navigation-links';
import { UserInfo } from '../user/user.models';
import { KivNotificationType } from './push.models';

const SHIFT_TABS: Partial<Record<number, string>> = {
  [KivNotificationType.NewShift]: 'assigned',
  [KivNotificationType.ModifiedShift]: 'assigned',
  [KivNotificationType.ShiftFinderNewProposal]: 'shift-finder',
};

/** Push notifications, which only phones have: what deals with them is loaded there, once somebody is signed in. */
@Injectable({ providedIn: 'root' })
export class PushNotificationService {
  private readonly injector = inject(Injector);
  private readonly platformService = inject(PlatformService);
  private readonly router = inject(Router);

  private readonly forceCloseDrawer = new BehaviorSubject(false);
  private userInfo?: UserInfo;

  /** True each time that a notification is about to open its screen, which nothing may cover. Never false again. */
  readonly forceCloseDrawer$ = this.forceCloseDrawer.asObservable();

  /** For every user that has been loaded, and again when their operator has changed. */
  async initialize(userInfo?: UserInfo): Promise<void> {
    this.userInfo = userInfo ?? this.userInfo;
    const platform = await this.platformService.getPlatform();
    if (platform === 'web') return;
    const phonePush = await this.loadPhonePush();
    await phonePush.setUp(this, platform, this.userInfo);
  }

  async disablePushNotifications(): Promise<void> {
    if (await this.platformService.platformIs('web')) return;
    try {
      const phonePush = await this.loadPhonePush();
      await phonePush.switchOff();
    } catch {
      console.error('OVP - ERROR DISABLE PUSH');
    }
  }

  closeDrawers(): void {
    this.forceCloseDrawer.next(true);
  }

  /** Opens the shifts that a time-and-attendance notification of this `KivNotificationType` is about. */
  handleKIVNotification(type: number | string): Promise<boolean> {
    const tab = SHIFT_TABS[parseInt(`${type}`, 10)];
    return this.router.navigate([NavigationLinks.KivShiftsAndAbsences.link], {
      queryParams: { tab },
      onSameUrlNavigation: tab ? 'reload' : undefined,
    });
  }

  private async loadPhonePush() {
    const { PhonePushService } = await import('./phone-push.service');
    return this.injector.get(PhonePushService);
  }
}
