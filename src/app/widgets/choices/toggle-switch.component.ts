import { ChangeDetectionStrategy, Component, forwardRef, input } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { FlagControl } from './flag-control';

/** A switch for what takes effect at once. */
@Component({
  selector: 'orvel-toggle-switch',
  template: `
    <label>
      <input
        #box
        type="checkbox"
        role="switch"
        [attr.aria-disabled]="isDisabled()"
        (click)="refuseWhileDisabled($event)"
        (change)="check()"
      />
      <span class="track"></span>
      <span>{{ label() }} <ng-content /></span>
    </label>
  `,
  styleUrl: './toggle-switch.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => ToggleSwitchComponent), multi: true },
  ],
})
export class ToggleSwitchComponent extends FlagControl {
  readonly label = input('');

  /** Natively disabled, it would lose the focus while its host saves a change. */
  protected refuseWhileDisabled(click: Event): void {
    if (this.isDisabled()) click.preventDefault();
  }
}
