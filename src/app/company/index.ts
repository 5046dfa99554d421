export * from './colleagues/colleagues.models';
export * from './colleagues/company-user.mapper';
export * from './colleagues/directory.service';
export * from './search/search.service';
