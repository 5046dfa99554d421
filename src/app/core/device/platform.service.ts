import { DOCUMENT, Injectable, computed, inject, signal, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';
import { hasPhoneShell } from './phone-shell';

export type PlatformName = 'web' | 'ios' | 'android';

/** Windows wider than this get the desktop layout. The styles switch here already, so this width has the side menu. */
export const DESKTOP_BREAKPOINT = 992;

/** Where the app runs: in a browser or on a phone, wide or narrow, seen or in the background. */
@Injectable({ providedIn: 'root' })
export class PlatformService {
  /** Kept, because a browser that is asked for it has to lay the page out first. The start asks while that is nothing. */
  private readonly currentWidth = signal(window.innerWidth);
  /** This and the next follow the window. The methods tell how wide it is at the moment. */
  readonly width = this.currentWidth.asReadonly();
  readonly isMobile = computed(() => this.width() <= DESKTOP_BREAKPOINT);
  isOnBackground = false;

  constructor() {
    fromEvent(window, 'resize')
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.currentWidth.set(window.innerWidth));
    const document = inject(DOCUMENT);
    // The phone's shell sends these two; a browser never does.
    const follow = (event: 'pause' | 'resume', isOnBackground: boolean) =>
      fromEvent(document, event)
        .pipe(takeUntilDestroyed())
        .subscribe(() => (this.isOnBackground = isOnBackground));
    follow('pause', true);
    follow('resume', false);
  }

  isDesktopSize(): boolean {
    return !untracked(this.isMobile);
  }

  getWidthScreenSize(): number {
    return untracked(this.width);
  }

  async getPlatform(): Promise<PlatformName> {
    if (!hasPhoneShell()) return 'web';
    const { Capacitor } = await import('@capacitor/core');
    return Capacitor.getPlatform() as PlatformName;
  }

  async platformIs(platform: PlatformName): Promise<boolean> {
    return (await this.getPlatform()) === platform;
  }
}
