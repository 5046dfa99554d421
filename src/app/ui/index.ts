export * from './badges/badge-type';
export * from './buttons/button.models';
export * from './icons/chat-service.token';
export * from './icons/icon-set';
export * from './modal/modal-ref';
export * from './modal/modal-types';
export * from './modal/modal.service';
export * from './modal/switch-multi-case.pipe';
