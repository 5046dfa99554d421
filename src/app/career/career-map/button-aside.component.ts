import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { ButtonChannelComponent } from '@app/engagement/components';

/** Chooses one of the items that are listed beside what it shows. */
@Component({
  selector: 'orvel-button-aside',
  imports: [ButtonChannelComponent],
  template: `
    <orvel-button-channel
      class="row"
      [room]="channel()"
      [isSelected]="isSelected()"
      (onClick)="clicked.emit($event)"
    />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ButtonAsideComponent {
  readonly item = input.required<{ id: number; name: string }>();
  readonly type = input<'careerMap'>('careerMap');
  readonly isSelected = input(false);
  readonly clicked = output<number>();

  protected readonly channel = computed(() => ({ ...this.item(), roomType: this.type() }));
}
