import {
  ChangeDetectionStrategy,
  Component,
  OnInit,
  computed,
  inject,
  input,
  viewChild,
} from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { SettingsService } from '@app/core';
import { TabsService } from '@app/ui';
import { TabsComponent, ViewHeaderComponent } from '@app/ui/components';
import { PageComponent } from '@app/widgets/components';
import { LeaderboardContentComponent } from '../content/leaderboard-content.component';
import { LeaderboardType } from '../leaderboards.models';
import { LeaderboardsService } from '../leaderboards.service';
import { buildLeaderboardTabs } from './leaderboard-tabs';

/** The frame of each tab's page. */
@Component({
  selector: 'orvel-leaderboards-wrapper',
  imports: [LeaderboardContentComponent, PageComponent, TabsComponent, ViewHeaderComponent],
  template: `
    <orvel-page fullWidth>
      <orvel-view-header
        [title]="title()"
        [type]="leaderboardsService.headerType()"
        [useEmitter]="true"
        (onBackEmitter)="content.onSelectLeaderboard(null)"
      >
        @if (tabs.length > 1) {
          <orvel-tabs headerBottomSlot [tabs]="tabs" (onSelectTab)="openTab($event)" />
        }
      </orvel-view-header>
      <orvel-leaderboard-content #content />
    </orvel-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LeaderboardsWrapperComponent implements OnInit {
  protected readonly leaderboardsService = inject(LeaderboardsService);
  private readonly route = inject(ActivatedRoute);
  private readonly router = inject(Router);
  private readonly tabsService = inject(TabsService);

  readonly activeTab = input.required<LeaderboardType>();

  protected readonly tabs = buildLeaderboardTabs(inject(SettingsService));
  private readonly content = viewChild.required(LeaderboardContentComponent);
  protected readonly title = computed(() => {
    const content = this.content();
    return (content.coversList() && content.selectedLeaderboardItem()?.name) || 'leaderboards.title';
  });

  ngOnInit(): void {
    this.tabsService.setActiveTab(this.activeTab(), this.tabs);
    this.leaderboardsService.setActiveTab(this.activeTab());
  }

  protected openTab(key: string): void {
    void this.router.navigate([key], { relativeTo: this.route.parent });
  }
}
