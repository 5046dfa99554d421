import { TestBed } from '@angular/core/testing';
import { PlatformService } from './platform.service';

describe('PlatformService', () => {
  it.each([
    { width: 992, isDesktop: false },
    { width: 993, isDesktop: true },
  ])('takes a window of $width pixels for a desktop: $isDesktop', ({ width, isDesktop }) => {
    vi.stubGlobal('innerWidth', width);
    expect(TestBed.inject(PlatformService).isDesktopSize()).toBe(isDesktop);
  });

  it('knows when the phone has put the app in the background', () => {
    const platform = TestBed.inject(PlatformService);
    document.dispatchEvent(new Event('pause'));
    expect(platform.isOnBackground).toBe(true);
    document.dispatchEvent(new Event('resume'));
    expect(platform.isOnBackground).toBe(false);
  });
});
