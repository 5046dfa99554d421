import { ChangeDetectionStrategy, Component, input, linkedSignal } from '@angular/core';
import { OrvelIconComponent } from '@app/ui/components';

@Component({
  selector: 'orvel-expansion-panel',
  imports: [OrvelIconComponent],
  template: `
    <button type="button" [attr.aria-expanded]="isOpen()" (click)="togglePanel()">
      <ng-content select="[expansion-panel-header]" />
      <orvel-icon icon="chevron-up" [class.expansion-panel__icon--active]="isOpen()" />
    </button>
    @if (isOpen()) {
      <div><ng-content select="[expansion-panel-content]" /></div>
    }
  `,
  styles: `
    :host {
      display: block;
      width: 100%;
      border-radius: 8px;
      background: var(--orvel-expansion-panel-background, var(--orvel-color-white));
    }

    button {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: var(--orvel-space-8);
      width: 100%;
      padding: 24px;
      border-radius: inherit;
      text-align: start;
    }

    orvel-icon {
      --orvel-icon-font-size: 1.4rem;

      color: var(--orvel-color-base-300);
      transition: rotate var(--orvel-duration-progress);
    }

    .expansion-panel__icon--active {
      rotate: 180deg;
    }

    div {
      padding: 0 24px 24px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ExpansionPanelComponent {
  readonly isExpanded = input(false);

  protected readonly isOpen = linkedSignal(this.isExpanded);

  protected togglePanel(): void {
    this.isOpen.update((isOpen) => !isOpen);
  }
}
