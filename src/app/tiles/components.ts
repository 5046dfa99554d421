export * from './master-tile/master-tile-layout.component';
export * from './master-tile/master-tile.component';
