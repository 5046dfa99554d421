import { CdkTrapFocus } from '@angular/cdk/a11y';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe, onStepBack } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import { ContextMenuOption, ContextMenuRef } from './context-menu-ref';

@Component({
  selector: 'orvel-context-menu',
  imports: [CdkTrapFocus, I18nPipe, OrvelIconComponent],
  templateUrl: './context-menu.component.html',
  styleUrl: './context-menu.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContextMenuComponent {
  protected readonly ref = inject(ContextMenuRef);

  constructor() {
    onStepBack(() => this.ref.close('backdropClick', null));
  }

  protected onSelectOption(option: ContextMenuOption): void {
    if (!option.disabled) this.ref.closeRef(option);
  }

  protected getColorClass({ color }: ContextMenuOption): string {
    return color ? `c--${color}` : '';
  }

  protected moveFocus(event: KeyboardEvent): void {
    const items = [...(event.currentTarget as Element).querySelectorAll('button')];
    const index = items.indexOf(event.target as HTMLButtonElement);
    const steps: Record<string, number> = { ArrowDown: index + 1, ArrowUp: index - 1, Home: 0, End: -1 };
    if (!(event.key in steps)) return;
    event.preventDefault(); // no scrolling
    items.at(steps[event.key] % items.length)?.focus();
  }
}
