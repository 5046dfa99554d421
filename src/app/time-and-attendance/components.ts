export * from './legal-notice/about-modal.component';
export * from './legal-notice/legal-notice.component';
