import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import {
  AuthConstants,
  AuthMethod,
  AuthService,
  InitializationService,
  PlatformService,
  StorageService,
} from '@app/core';
import { provideTexts } from '@app/core/testing';
import { RootComponent } from './root.component';

it.each([
  { platform: 'android', address: '/feed' },
  { platform: 'web', address: '/news' },
] as const)('starts on $platform at $address', async ({ platform, address }) => {
  TestBed.configureTestingModule({
    imports: [RootComponent],
    providers: [provideHttpClient(), provideRouter([{ path: '**', children: [] }]), provideTexts()],
  });
  await TestBed.compileComponents(); // fetches what the component defers
  vi.spyOn(TestBed.inject(PlatformService), 'getPlatform').mockResolvedValue(platform);
  vi.spyOn(TestBed.inject(InitializationService), 'reInitialisation').mockResolvedValue();
  const storage = TestBed.inject(StorageService);
  await storage.set(AuthConstants.AuthMethodStorageKey, AuthMethod.PasswordLogin);
  await storage.set(AuthConstants.AuthTokenStorageKey, { token: 't' });
  await storage.set('operator.orvelProducts', { engagementEnabled: true });
  await TestBed.inject(AuthService).init();
  const router = TestBed.inject(Router);
  await router.navigateByUrl('/news');
  TestBed.createComponent(RootComponent);
  await vi.waitFor(() => expect(router.url).toBe(address));
});

it('keeps a phone upright from the login page on', async () => {
  const lock = vi.fn().mockResolvedValue(undefined);
  vi.stubGlobal('screen', { orientation: { lock, addEventListener: vi.fn() } });
  TestBed.configureTestingModule({
    imports: [RootComponent],
    providers: [provideHttpClient(), provideRouter([]), provideTexts()],
  });
  await TestBed.compileComponents();
  vi.spyOn(TestBed.inject(PlatformService), 'getPlatform').mockResolvedValue('ios');
  TestBed.createComponent(RootComponent);
  await vi.waitFor(() => expect(lock).toHaveBeenCalledWith('portrait'));
});

it.each([
  { link: '/news', page: '/news', opened: [] },
  { link: '/handbook.pdf', page: '/', opened: [[`${location.origin}/handbook.pdf`, '_blank']] },
])("follows the assistant's link to $link", async ({ link, page, opened }) => {
  TestBed.configureTestingModule({
    imports: [RootComponent],
    providers: [provideHttpClient(), provideRouter([{ path: 'news', children: [] }]), provideTexts()],
  });
  await TestBed.compileComponents();
  const open = vi.spyOn(window, 'open').mockReturnValue({} as Window);
  const fixture = TestBed.createComponent(RootComponent);
  await fixture.whenStable();
  const panel = (fixture.nativeElement as HTMLElement).querySelector('qzv-ai-full-assistant')!;
  panel.dispatchEvent(new CustomEvent('openScreen', { detail: location.origin + link }));
  await vi.waitFor(() => expect([TestBed.inject(Router).url, open.mock.calls]).toEqual([page, opened]));
});
