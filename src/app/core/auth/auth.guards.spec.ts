import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideHttpClient } from '@angular/common/http';
import { Router, provideRouter } from '@angular/router';
import { InitializationService } from '../configuration/initialization.service';
import { SettingsService } from '../configuration/settings.service';
import { StorageService } from '../device/storage.service';
import { operatorProducts, provideTexts } from '../testing';
import { authGuard, loginGuard } from './auth.guards';
import { AuthConstants, AuthMethod } from './auth.models';
import { AuthService } from './auth.service';

@Component({ template: '' })
class PageComponent {}

describe('the guards', () => {
  const open = async (url: string, isSignedIn: boolean) => {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideRouter([
          { path: '', pathMatch: 'full', component: PageComponent },
          { path: 'news', canActivate: [authGuard], component: PageComponent },
          { path: 'login', canActivate: [loginGuard], component: PageComponent },
        ]),
        provideTexts(),
      ],
    });
    const storage = TestBed.inject(StorageService);
    if (isSignedIn) {
      await storage.set(AuthConstants.AuthMethodStorageKey, AuthMethod.PasswordLogin);
      await storage.set(AuthConstants.AuthTokenStorageKey, { token: 't' });
    }
    await TestBed.inject(AuthService).init();
    TestBed.inject(SettingsService).setProducts(operatorProducts());
    await TestBed.inject(InitializationService).handleInitNavigationPage(url);
    return TestBed.inject(Router);
  };

  it.each([
    { url: '/news?page=2', isSignedIn: true, page: '/news?page=2' },
    { url: '/news?page=2', isSignedIn: false, page: '/login?returnUrl=%2Fnews%3Fpage%3D2' },
    { url: '/login', isSignedIn: true, page: '/' },
    { url: '/login', isSignedIn: false, page: '/login' },
    { url: '/no-such-page', isSignedIn: true, page: '/' },
  ])('lead from $url to $page (signed in: $isSignedIn)', async ({ url, isSignedIn, page }) => {
    const router = await open(url, isSignedIn);
    await vi.waitFor(() => expect(router.url).toBe(page));
  });
});
