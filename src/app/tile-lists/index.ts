export * from './required-overview.mapper';
export * from './tiles.service';
