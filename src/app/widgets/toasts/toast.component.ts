import { ChangeDetectionStrategy, Component, ElementRef, computed, effect, inject } from '@angular/core';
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
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly src = inject(NotificationService).notifier;
  protected readonly toasts = computed(() => [...this.src.notifications].reverse());
  protected readonly icons = ICONS;
  /** The toast that the keyboard is at, and where it has come from. */
  private visit?: { toast: ToastNotification; from: HTMLElement | null };

  constructor() {
    effect(() => {
      const toasts = this.toasts();
      // One that goes would take the focus along.
      if (this.visit && !toasts.includes(this.visit.toast) && this.host.contains(document.activeElement))
        this.visit.from?.focus({ preventScroll: true });
    });
  }

  getStyle(toast: ToastNotification): string {
    return `toaster--${toast.type}`;
  }

  protected enter(toast: ToastNotification, { relatedTarget }: FocusEvent): void {
    const former = relatedTarget as HTMLElement | null;
    this.visit = { toast, from: this.host.contains(former) ? (this.visit?.from ?? null) : former };
  }
}
