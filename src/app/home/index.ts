export * from './lists/required-overview.mapper';
export * from './lists/tiles.service';
