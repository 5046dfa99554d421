export * from './calendar/calendar-tile.component';
export * from './legal-notice/about-modal.component';
export * from './legal-notice/legal-notice.component';
export * from './shift-proposals/shift-proposal-drawer.component';
