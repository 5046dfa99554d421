import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { I18nService, LearningSection, NavigationLinks, SettingsService, UserService } from '@app/core';
import { buildHomeTabs, buildLearningTabs, buildSectionTabs } from '@app/ui';
import { TabsComponent, ViewHeaderComponent } from '@app/ui/components';
import { EMPTY, catchError, filter } from 'rxjs';

/** The title and the tabs of the area that a list of learning is opened in. */
@Component({
  selector: 'orvel-learning-header',
  imports: [TabsComponent, ViewHeaderComponent],
  template: `
    <orvel-view-header [title]="title()">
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
export class LearningHeaderComponent {
  private readonly i18n = inject(I18nService);
  private readonly router = inject(Router);
  private readonly settingsService = inject(SettingsService);
  private readonly user = toSignal(
    inject(UserService)
      .getUserInfo()
      .pipe(
        filter(Boolean),
        catchError(() => EMPTY),
      ),
  );

  /** Its tab is active. */
  readonly section = input.required<LearningSection>();

  protected readonly tabs = computed(() => {
    const context = [this.settingsService, this.i18n, this.section()] as const;
    if (this.section() === LearningSection.Favourites) return buildHomeTabs(...context);
    const tabs = buildSectionTabs(...context);
    return tabs.length ? tabs : buildLearningTabs(...context);
  });
  protected readonly title = computed(() => {
    switch (this.section()) {
      case LearningSection.CareerRequired:
      case LearningSection.CareerRecommended:
      case LearningSection.CareerCompleted:
        return 'menu.career';
      case LearningSection.HomeRequired:
      case LearningSection.HomeRecommended:
      case LearningSection.Favourites:
        return this.greeting();
      default:
        return 'menu.learning';
    }
  });
  private readonly greeting = computed(() => {
    const user = this.user();
    if (!user) return 'menu.learning';
    const username = user.name.trim();
    return username && this.i18n.translate('home.greeting', { username });
  });

  protected setActiveTab(key: string): void {
    void this.router.navigateByUrl(NavigationLinks[key as LearningSection].link);
  }
}
