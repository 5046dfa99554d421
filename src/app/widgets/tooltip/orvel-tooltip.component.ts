import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  TemplateRef,
  afterNextRender,
  input,
  signal,
  viewChild,
} from '@angular/core';

/** Room for the pointer between the bubble and what it explains. */
const GAP_PX = 8;

/** The bubble of a tooltip: hidden until it is measured and in place. */
@Component({
  selector: 'orvel-tooltip',
  imports: [NgTemplateOutlet],
  template: `
    <div #box role="tooltip" class="box" [class]="colorClass()" [class.filled]="filled() || !colorClass()">
      @if (tooltip()) {
        <span>{{ tooltip() }}</span>
      }
      <ng-container [ngTemplateOutlet]="template()" />
    </div>
  `,
  styleUrl: './orvel-tooltip.component.scss',
  host: {
    '[style.--color]': '`var(--orvel-color-${colorClass()})`',
    '[style.--position-left]': 'leftPosition()',
    '[style.--position-top]': 'topPosition()',
    '[style.--tip-position]': 'tipPosition()',
    '[style.--visibility]': 'visibility()',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OrvelTooltipComponent {
  readonly tooltip = input('');
  readonly template = input<TemplateRef<void>>();
  readonly colorClass = input('');
  readonly filled = input(true);
  /** The middle of the host's upper edge, in the window. */
  readonly left = input(0);
  readonly top = input(0);

  protected readonly leftPosition = signal('0px');
  protected readonly topPosition = signal('0px');
  /** Stays at the host where the bubble itself has to make way for the window's edge. */
  protected readonly tipPosition = signal('0px');
  protected readonly visibility = signal('hidden');
  private readonly box = viewChild.required<ElementRef<HTMLElement>>('box');

  constructor() {
    afterNextRender(() => {
      const { offsetWidth, offsetHeight } = this.box().nativeElement;
      const centred = this.left() - offsetWidth / 2;
      const left = Math.max(GAP_PX, Math.min(centred, innerWidth - offsetWidth - GAP_PX));
      this.leftPosition.set(`${left}px`);
      this.tipPosition.set(`${this.left() - left}px`);
      this.topPosition.set(`${this.top() - offsetHeight - GAP_PX}px`);
      this.visibility.set('visible');
    });
  }
}
