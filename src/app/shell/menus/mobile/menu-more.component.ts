import { ChangeDetectionStrategy, Component, Injector, computed, inject, input, output } from '@angular/core';
import { I18nPipe, NavigationLink, Operator, hasBeenPainted } from '@app/core';
import { OrvelIconButtonComponent, OrvelIconComponent, TryAgainComponent } from '@app/ui/components';
import { OperatorChangeService } from '../operator-selector/operator-change.service';
import { OperatorSelectorComponent } from '../operator-selector/operator-selector.component';
import { ProductSwitcherComponent } from '../product-switcher/product-switcher.component';
import { MenuMoreContentComponent } from './menu-more-content.component';

/** The whole navigation over the page of a narrow window, with the ways to another operator and out of the app. */
@Component({
  selector: 'orvel-menu-more',
  imports: [
    I18nPipe,
    MenuMoreContentComponent,
    OperatorSelectorComponent,
    OrvelIconButtonComponent,
    OrvelIconComponent,
    ProductSwitcherComponent,
    TryAgainComponent,
  ],
  templateUrl: './menu-more.component.html',
  styleUrl: './menu-more.component.scss',
  host: { class: 'on-brand' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MenuMoreComponent {
  private readonly injector = inject(Injector);

  readonly sections = input<NavigationLink[]>([]);
  readonly operators = input<Operator[]>([]);
  readonly setDisplay = output<boolean>();
  readonly logoutEvent = output();

  protected readonly selectedOperatorId = computed(() => this.operators().find((it) => it.default)?.id);
  protected readonly hasBeenPainted = hasBeenPainted();

  protected closeMenu(): void {
    this.setDisplay.emit(false);
  }

  protected async operatorSelected(operator: Operator, selector: OperatorSelectorComponent): Promise<void> {
    if (operator.id === this.selectedOperatorId()) return;
    // Brought only now: with all that it needs, it would hold up the panel.
    await this.injector.get(OperatorChangeService).changeOperator(operator);
    selector.takeBack();
  }
}
