import { createApplication } from '@angular/platform-browser';
import { GuardsCheckStart, Router } from '@angular/router';
import { filter, firstValueFrom } from 'rxjs';
import {
  AuthConstants,
  LogoutService,
  NavigationLinks,
  StorageService,
  pause,
  startEarlyMeasurements,
} from './app/core';
import { APP_CONFIG } from './app/shell/app.config';
import { showStartFailure } from './app/shell/page-loader';
import { RootComponent } from './app/shell/root.component';

/** Has the code of the page that most people open arrive while the app starts, or the login page's for a visitor. */
async function fetchFirstPage(): Promise<void> {
  const isSignedIn = await new StorageService().get(AuthConstants.AuthMethodStorageKey);
  await pause();
  if (!isSignedIn) return void (await import('./app/sign-in/sign-in.routes'));
  if (!['/', NavigationLinks.Home.link].includes(location.pathname)) return;
  const page = import('./app/home/home.routes');
  // Right behind it: one more way to the server would keep the first tiles waiting.
  await Promise.all([page, import('./app/tile-cards/tile-cards')]);
}

async function start(): Promise<void> {
  await pause();
  const app = await createApplication(APP_CONFIG);
  await pause();
  app.injector.get(LogoutService); // brings the services that every page needs
  await pause();
  app.bootstrap(RootComponent);
  await pause();
  const router = app.injector.get(Router);
  // Asked for before there is a page, so that the first one is made, rendered and laid out in a task each.
  const beforeRendering = firstValueFrom(
    router.events.pipe(filter((event) => event instanceof GuardsCheckStart)),
  ).then(pause);
  router.initialNavigation();
  await beforeRendering;
  app.tick();
}

startEarlyMeasurements();
fetchFirstPage().catch(() => undefined); // the router asks again, and says so when it fails
start().catch((error: unknown) => {
  console.error(error);
  void showStartFailure();
});
