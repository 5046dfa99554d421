import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterNextRender,
  inject,
  input,
  output,
} from '@angular/core';
import { IconComponent } from '../icon/icon.component';
import { ToastType } from './toast-type';

const ICONS: Record<`${ToastType}`, string> = { success: 'Check', warning: 'Alert', error: 'Error' };

@Component({
  selector: 'qzv-ai-toast',
  imports: [IconComponent],
  template: `
    <button type="button" (click)="close($event)">
      <qzv-ai-icon [name]="icons[type()]" />
      <span class="lines">
        @if (title()) {
          <strong>{{ title() }}</strong>
        }
        <span>{{ description() }}</span>
      </span>
    </button>
  `,
  styleUrl: './assistant-toast.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    role: 'alert',
    '[class]': '`--${type()}-theme`',
    'animate.leave': 'leaving',
    '[attr.title]': 'null',
  },
})
export class AssistantToastComponent {
  readonly title = input('');
  readonly description = input('');
  readonly type = input<`${ToastType}`>(ToastType.SUCCESS);
  readonly closeToast = output();
  /** Emits once, when it has been drawn. */
  readonly heightChange = output<number>();

  protected readonly icons = ICONS;

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterNextRender(() => this.heightChange.emit(host.offsetHeight));
  }

  protected close(event: Event): void {
    event.stopPropagation();
    this.closeToast.emit();
  }
}
