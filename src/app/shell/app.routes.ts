import { Routes } from '@angular/router';
import { authGuard } from '@app/core';

export const APP_ROUTES: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'home' },
  {
    path: 'home',
    canActivate: [authGuard],
    loadComponent: async () => (await import('./start-page.component')).StartPageComponent,
  },
];
