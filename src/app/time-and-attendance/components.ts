export * from './legal-notice/about-modal.component';
