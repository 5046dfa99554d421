import { Routes } from '@angular/router';
import { featureGuard } from '@app/core';
import { PlaceholderPageComponent } from '@app/widgets/components';

export const documentLibraryRoutes: Routes = [
  { path: '', component: PlaceholderPageComponent },
  { path: 'categories/:id/:title', component: PlaceholderPageComponent },
  { path: 'noticeboard', component: PlaceholderPageComponent },
  { path: 'module-downloads', component: PlaceholderPageComponent },
  { path: 'recipe-book', canActivate: [featureGuard], component: PlaceholderPageComponent },
  { path: 'recipe-book/recipe-card/:id', canActivate: [featureGuard], component: PlaceholderPageComponent },
  { path: 'certificates', component: PlaceholderPageComponent },
  { path: 'noticeboards/categories/:id', component: PlaceholderPageComponent },
  { path: 'noticeboards/subcategory/:id', component: PlaceholderPageComponent },
  { path: 'noticeboards/:id', component: PlaceholderPageComponent },
  { path: 'documents', component: PlaceholderPageComponent },
  { path: '**', redirectTo: '' },
];
