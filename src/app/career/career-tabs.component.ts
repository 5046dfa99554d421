import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { I18nService, NavigationLinks, SettingsService } from '@app/core';
import { CareerSection, buildCareerTabs } from '@app/ui';
import { TabsComponent } from '@app/ui/components';

/** The sections of the area that the operator has switched on. */
@Component({
  selector: 'orvel-career-tabs',
  imports: [TabsComponent],
  template: '<orvel-tabs [tabs]="tabs()" (onSelectTab)="setActiveTab($event)" />',
  styles: ':host { display: block; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CareerTabsComponent {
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
