import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  PendingTasks,
  afterRenderEffect,
  inject,
  input,
  output,
  viewChildren,
} from '@angular/core';
import { I18nPipe, painted } from '@app/core';
import { TabItem } from './tab-item';

/** A row of tabs. It marks the chosen one in the screen's list; the screen navigates or filters. */
@Component({
  selector: 'orvel-tabs',
  imports: [I18nPipe],
  templateUrl: './tabs.component.html',
  styleUrl: './tabs.component.scss',
  // eslint-disable-next-line @angular-eslint/prefer-on-push-component-change-detection -- Screens change entries of their list in place.
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class TabsComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly pendingTasks = inject(PendingTasks);

  readonly tabs = input<TabItem[]>();
  readonly disableScrollIntoView = input(false);
  readonly onSelectTab = output<string>();
  readonly tabItems = viewChildren<ElementRef<HTMLElement>>('tab');

  constructor() {
    const firstRendering = afterRenderEffect(() => {
      if (!this.tabItems().length) return;
      void painted().then(() => this.scrollToActive()); // now it would have the page laid out twice
      firstRendering.destroy();
    });
  }

  selectTab(key: string): void {
    const tabs = this.tabs() ?? [];
    const chosen = tabs.find((tab) => tab.key === key);
    if (!chosen || chosen.active || chosen.disabled) return;
    for (const tab of tabs) tab.active = tab === chosen;
    this.scrollToActive();
    // The tab answers first: what follows may keep a slow phone busy.
    this.pendingTasks.run(async () => {
      await painted();
      if (!this.destroyRef.destroyed) this.onSelectTab.emit(key);
    });
  }

  scrollToActive(): void {
    if (!this.disableScrollIntoView()) showTab(this.tabItems()[this.activePosition]);
  }

  protected get activePosition(): number {
    return this.tabs()?.findIndex((tab) => tab.active) ?? -1;
  }

  protected moveFocus(event: KeyboardEvent, position: number): void {
    const positions: Record<string, number> = {
      ArrowLeft: position - 1,
      ArrowRight: (position + 1) % this.tabItems().length,
      Home: 0,
      End: -1,
    };
    if (!(event.key in positions)) return;
    event.preventDefault();
    const tab = this.tabItems().at(positions[event.key]);
    tab?.nativeElement.focus({ preventScroll: true }); // the browser's way stops short of the middle and snaps back
    showTab(tab);
  }
}

const showTab = (tab?: ElementRef<HTMLElement>): void =>
  tab?.nativeElement.scrollIntoView({ inline: 'center', block: 'nearest' });
