export * from './kiv-staff.service';
export * from './kiv-user-data.mapper';
export * from './legal-notice/about-modal-type';
export * from './legal-notice/about.service';
export * from './legal-notice/legal-notice.mapper';
export * from './shift-proposals/shift-proposal-drawer.service';
