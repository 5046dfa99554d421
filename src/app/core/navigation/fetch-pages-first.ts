import { inject } from '@angular/core';
import { CanMatchFn, Router, Routes } from '@angular/router';

/** When the app starts there is nothing to ask about, and who may not open the page needn't wait for it. */
const fetchPage: CanMatchFn = async ({ loadComponent }) => {
  if (inject(Router).navigated) await loadComponent?.();
  return true;
};

/** The router fetches a page's code after the guards: what is typed until it is here would go unasked. */
export const fetchPagesFirst = (routes: Routes): Routes =>
  routes.map(({ children, loadChildren, ...route }) => ({
    ...route,
    ...(route.loadComponent && {
      canMatch: [...(route.canMatch ?? []), fetchPage],
      // A list's address begins those of its items too, which need no code of the list.
      ...(!children && { pathMatch: 'full' }),
    }),
    ...(children && { children: fetchPagesFirst(children) }),
    ...(loadChildren && { loadChildren: async () => fetchPagesFirst((await loadChildren()) as Routes) }),
  }));
