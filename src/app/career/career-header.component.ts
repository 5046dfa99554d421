import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { I18nService, NavigationLinks, SettingsService } from '@app/core';
import { CareerSection, buildCareerTabs } from '@app/ui';
import { TabsComponent, ViewHeaderComponent } from '@app/ui/components';

/** The title and the tabs of the area, above each of its lists. */
@Component({
  selector: 'orvel-career-header',
  imports: [TabsComponent, ViewHeaderComponent],
  template: `
    <orvel-view-header title="menu.career">
      <orvel-tabs headerBottomSlot [tabs]="tabs()" (onSelectTab)="setActiveTab($event)" />
    </orvel-view-header>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CareerHeaderComponent {
  private readonly i18n = inject(I18nService);
  private readonly router = inject(Router);
  private readonly settings = inject(SettingsService);

  /** Its tab is active. */
  readonly section = input.required<CareerSection>();

  protected readonly tabs = computed(() => buildCareerTabs(this.settings, this.i18n, this.section()));

  protected setActiveTab(key: string): void {
    void this.router.navigateByUrl(NavigationLinks[key as CareerSection].link);
  }
}
