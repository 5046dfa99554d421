export * from './noticeboards/tile-notice-board-detail.component';
