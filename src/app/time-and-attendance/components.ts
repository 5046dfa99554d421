export * from './calendar/calendar-tile.component';
export * from './legal-notice/about-modal.component';
export * from './legal-notice/legal-notice.component';
export * from './schedule/schedule-display.component';
export * from './shift-proposals/shift-proposal-drawer.component';
export * from './worked-time/worked-shift-details-drawer.component';
