import { Injectable, signal } from '@angular/core';
import { environment } from '../settings/environment';

export type ToastType = 'error' | 'success' | 'info' | 'warning';

/** A short message over every screen: a translation key or a finished text, which may hold markup. */
export interface ToastNotification {
  message: string;
  type: ToastType;
}

/** The toasts on the screen, oldest first. */
export class ToastNotifier {
  private readonly toasts = signal<readonly ToastNotification[]>([]);

  get notifications(): readonly ToastNotification[] {
    return this.toasts();
  }

  /** In the place of an equal one: what fails at once is told once, and what fails again is told again. */
  add(toast: ToastNotification): void {
    const isOther = ({ message, type }: ToastNotification) =>
      message !== toast.message || type !== toast.type;
    this.toasts.update((toasts) => [...toasts.filter(isOther), toast]);
  }

  /** Harmless for a toast that is gone already: its timer and the user may both close it. */
  destroy(toast: ToastNotification): void {
    this.toasts.update((toasts) => toasts.filter((other) => other !== toast));
  }
}

/** Tells the user how an action went. */
@Injectable({ providedIn: 'root' })
export class NotificationService {
  readonly notifier = new ToastNotifier();
  readonly timeoutMs = 5000;

  showToast(type: ToastType, message: string): void {
    const toast = { type, message };
    this.notifier.add(toast);
    // Outside production an error stays until somebody has read it.
    if (environment.production || type !== 'error') {
      setTimeout(() => this.notifier.destroy(toast), this.timeoutMs);
    }
  }

  /** For what yields the message for the user, or fails with it. */
  showOutcome(outcome: Promise<string>): void {
    outcome.then(
      (message) => this.showToast('success', message),
      ({ message }: Error) => this.showToast('error', message),
    );
  }
}
