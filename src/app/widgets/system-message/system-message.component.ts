import { ChangeDetectionStrategy, Component, input, output, signal } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';

/** A notice line within a screen. Once closed it stays away. */
@Component({
  selector: 'orvel-system-message',
  imports: [I18nPipe, OrvelIconComponent],
  template: `
    <orvel-icon icon="info" />
    <div>
      <p class="text-label">{{ message() }}</p>
      @if (description()) {
        <p>{{ description() }}</p>
      }
    </div>
    @if (!hideClose()) {
      <button
        type="button"
        class="hit-area"
        [attr.aria-label]="'common.close' | i18n"
        (click)="handleClose()"
      >
        <orvel-icon icon="close" />
      </button>
    }
  `,
  styleUrl: './system-message.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { role: 'status', '[class]': 'type()', '[hidden]': 'isClosed()' },
})
export class SystemMessageComponent {
  readonly type = input<'default' | 'success' | 'warning' | 'error'>('default');
  readonly message = input<string>();
  readonly description = input<string>();
  readonly hideClose = input(false);
  readonly onClose = output();

  protected readonly isClosed = signal(false);

  protected handleClose(): void {
    this.isClosed.set(true);
    this.onClose.emit();
  }
}
