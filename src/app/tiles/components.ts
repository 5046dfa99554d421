export * from './master-tile/master-tile-layout.component';
export * from './master-tile/master-tile.component';
export * from './rows/carousel.component';
export * from './rows/grid-layout-documents.component';
export * from './rows/grid-layout.component';
export * from './simple/tile-no-data.component';
export * from './simple/tile-view-all.component';
export * from './wrapper/tile-wrapper.component';
