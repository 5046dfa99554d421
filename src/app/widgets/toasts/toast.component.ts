import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { I18nPipe, NotificationService, ToastNotification, ToastType } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';

const ICONS: Record<ToastType, string> = { error: 'error', info: 'info', warning: 'alert', success: 'check' };

/** The toasts of the whole app, newest on top. Closing one takes no focus, and ends nothing that a click elsewhere would. */
@Component({
  selector: 'orvel-toast',
  imports: [I18nPipe, OrvelIconComponent],
  templateUrl: './toast.component.html',
  styleUrl: './toast.component.scss',
  host: { '(click)': '$event.stopPropagation()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ToastComponent {
  readonly src = inject(NotificationService).notifier;
  protected readonly toasts = computed(() => [...this.src.notifications].reverse());
  protected readonly icons = ICONS;

  getStyle(toast: ToastNotification): string {
    return `toaster--${toast.type}`;
  }
}
