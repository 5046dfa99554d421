import { DOCUMENT, DestroyRef, Injectable, inject } from '@angular/core';
import { Device, DeviceInfo } from '@capacitor/device';
import { fromEvent } from 'rxjs';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';

export type PlatformName = DeviceInfo['platform'];

/** Windows wider than this get the desktop layout; the styles switch at the same width. */
const DESKTOP_BREAKPOINT = 992;

/** Where the app runs: in a browser or on a phone, wide or narrow, seen or in the background. */
@Injectable({ providedIn: 'root' })
export class PlatformService {
  private readonly window = inject(DOCUMENT).defaultView;
  isOnBackground = false;

  constructor() {
    const document = inject(DOCUMENT);
    const destroyed = inject(DestroyRef);
    // The phone's shell sends these two; a browser never does.
    const follow = (event: 'pause' | 'resume', isOnBackground: boolean) =>
      fromEvent(document, event)
        .pipe(takeUntilDestroyed(destroyed))
        .subscribe(() => (this.isOnBackground = isOnBackground));
    follow('pause', true);
    follow('resume', false);
  }

  isDesktopSize(): boolean {
    return this.getWidthScreenSize() > DESKTOP_BREAKPOINT;
  }

  getWidthScreenSize(): number {
    return this.window?.innerWidth ?? 0;
  }

  async getPlatform(): Promise<PlatformName> {
    return (await Device.getInfo()).platform;
  }

  async platformIs(platform: PlatformName): Promise<boolean> {
    return (await this.getPlatform()) === platform;
  }
}
