import { Routes } from '@angular/router';
import { featureGuard } from '@app/core';
import { itemPage } from '@app/item-pages';

const loadCategory = async () =>
  (await import('./noticeboards/notice-board-category.component')).NoticeBoardCategoryComponent;

export const documentLibraryRoutes: Routes = [
  {
    path: '',
    loadComponent: async () => (await import('./home/document-library.component')).DocumentLibraryComponent,
  },
  { path: 'categories/:id/:title', loadComponent: loadCategory },
  {
    path: 'noticeboard',
    loadComponent: async () => (await import('./noticeboards/noticeboard.component')).NoticeboardComponent,
  },
  {
    path: 'module-downloads',
    loadComponent: async () =>
      (await import('./module-files/module-downloads.component')).ModuleDownloadsComponent,
  },
  {
    path: 'recipe-book',
    canActivate: [featureGuard],
    loadComponent: async () => (await import('./recipes/recipe-book.component')).RecipeBookComponent,
  },
  {
    path: 'recipe-book/recipe-card/:id',
    canActivate: [featureGuard],
    loadComponent: async () => (await import('./recipes/recipe-card.component')).RecipeCardComponent,
  },
  {
    path: 'certificates',
    loadComponent: async () =>
      (await import('./module-files/module-certificates.component')).ModuleCertificatesComponent,
  },
  { path: 'noticeboards/categories/:id', loadComponent: loadCategory },
  {
    path: 'noticeboards/subcategory/:id',
    loadComponent: async () =>
      (await import('./noticeboards/notice-board-subcategory.component')).NoticeBoardSubcategoryComponent,
  },
  itemPage('noticeboards/:id/:title', { path: 'noticeboards/:id' }),
  {
    path: 'documents',
    loadComponent: async () => (await import('./documents/documents.component')).DocumentsComponent,
  },
  { path: '**', redirectTo: '' },
];
