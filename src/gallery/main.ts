import { provideHttpClient } from '@angular/common/http';
import { inject, provideAppInitializer } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { Routes, provideRouter, withComponentInputBinding, withInMemoryScrolling } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { I18nService, SecondTapService } from '@app/core';
import { loadIconSet } from '@app/ui';
import { GalleryComponent } from './gallery.component';
import { SectionsComponent } from './sections.component';
import { SECTION_NAMES, loadSections } from './sections';

const routes: Routes = [
  { path: '', component: SectionsComponent, resolve: { sections: () => loadSections(SECTION_NAMES) } },
  ...SECTION_NAMES.map((name) => ({
    path: name,
    component: SectionsComponent,
    resolve: { sections: () => loadSections([name]) },
  })),
  { path: '**', redirectTo: '' },
];

function showGallery(): Promise<unknown> {
  loadIconSet();
  return bootstrapApplication(GalleryComponent, {
    providers: [
      provideHttpClient(),
      provideRouter(
        routes,
        withComponentInputBinding(),
        withInMemoryScrolling({ scrollPositionRestoration: 'enabled' }),
      ),
      provideTranslateService(),
      provideAppInitializer(() => void inject(SecondTapService)),
      provideAppInitializer(() => inject(I18nService).init()),
    ],
  });
}

/** Stands for a page that isn't ours, so nothing of our styles may be on it. */
async function showForeignPage(): Promise<unknown> {
  document.querySelector('link[rel=stylesheet]')?.remove();
  const { ForeignPageComponent } = await import('./assistant/foreign-page.component');
  return bootstrapApplication(ForeignPageComponent);
}

(location.pathname === '/foreign-page' ? showForeignPage() : showGallery()).catch((error: unknown) =>
  console.error(error),
);
