import { TestBed } from '@angular/core/testing';
import { NotificationService, ToastType } from '../notifications/notification.service';

/** The messages of the toasts on the screen, oldest first. */
export const toasts = (): string[] => notifications().map(({ message }) => message);

/** What kinds of toasts these are. */
export const toastTypes = (): ToastType[] => notifications().map(({ type }) => type);

const notifications = () => TestBed.inject(NotificationService).notifier.notifications;
