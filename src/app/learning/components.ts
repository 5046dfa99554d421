export * from './collections/collection-detail.component';
export * from './item-details/learning-item-details-drawer.component';
export * from './lists/completed/completed-learning.component';
export * from './lists/favourites/favourites.component';
export * from './lists/recommended/recommended.component';
export * from './lists/required/required.component';
