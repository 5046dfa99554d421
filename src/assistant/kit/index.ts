export {
  TranslateLoader,
  TranslatePipe,
  TranslateService,
  provideTranslateService,
} from '@ngx-translate/core';
export * from './buttons/action-button.component';
export * from './buttons/button-types';
export * from './buttons/icon-button.component';
export * from './buttons/main-button.component';
export * from './buttons/pill-button.component';
export * from './buttons/spinner.component';
export * from './containers/custom-container.component';
export * from './containers/dialog.component';
export * from './containers/simple-card.component';
export * from './fields/input-types';
export * from './fields/input.component';
export * from './fields/textarea.component';
export * from './icon/icon.component';
export * from './loading/loading-bars.component';
export * from './loading/loading-dots.component';
export * from './overlay/assistant-toast.component';
export * from './overlay/modal.service';
export * from './overlay/toast-type';
export * from './overlay/toast.service';
export * from './overlay/tooltip.directive';
export * from './text/array-length.pipe';
export * from './text/join.pipe';
export * from './text/link.component';
export * from './text/linkify.pipe';
