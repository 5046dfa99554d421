import { Location } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input, numberAttribute } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import {
  BreadcrumbService,
  DESKTOP_BREAKPOINT,
  GOING_BACK,
  I18nPipe,
  NavigationLinks,
  PlatformService,
  PreviousRouteService,
  SettingsService,
} from '@app/core';
import { Bookmark, LearningService, ResourceManagementService } from '@app/learning';
import { NUMBER_OF_TILES_TO_SHOW_VIEW_ALL } from '@app/tiles';
import { GridLayoutComponent, TileViewAllComponent, TileWrapperComponent } from '@app/tiles/components';
import {
  ButtonComponent,
  OrvelIconComponent,
  SkeletonComponent,
  ViewHeaderComponent,
} from '@app/ui/components';
import { Loaded } from '@app/widgets';
import {
  FavouriteButtonComponent,
  LoadingComponent,
  MarkupComponent,
  PageComponent,
} from '@app/widgets/components';
import { NEVER } from 'rxjs';
import { readCareerSelected } from '../career-map/career-selected';
import { JobRolesService } from './job-roles.service';
import { ProgressStarsComponent } from './progress-stars.component';
import { SkillsChartComponent } from './skills-chart.component';
import { toPercentage } from './to-percentage';

/** One job role: what it is, how the user compares, and what to learn for it. */
@Component({
  selector: 'orvel-job-role-details',
  imports: [
    ButtonComponent,
    FavouriteButtonComponent,
    GridLayoutComponent,
    I18nPipe,
    LoadingComponent,
    MarkupComponent,
    OrvelIconComponent,
    PageComponent,
    ProgressStarsComponent,
    RouterLink,
    SkeletonComponent,
    SkillsChartComponent,
    TileViewAllComponent,
    TileWrapperComponent,
    ViewHeaderComponent,
  ],
  templateUrl: './job-role-details.component.html',
  styleUrl: './job-role-details.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class JobRoleDetailsComponent {
  private readonly jobRolesService = inject(JobRolesService);
  private readonly learningService = inject(LearningService);
  private readonly platformService = inject(PlatformService);
  private readonly previousRoute = inject(PreviousRouteService);
  private readonly resourceManagementService = inject(ResourceManagementService);
  private readonly router = inject(Router);

  readonly id = input.required({ transform: numberAttribute });

  protected readonly Competences = NavigationLinks.Competences;
  protected readonly Learning = NavigationLinks.Learning;
  protected readonly carouselElementsNumber = NUMBER_OF_TILES_TO_SHOW_VIEW_ALL;
  /** Side by side, as the styles of this page have it. */
  protected readonly hasColumns = computed(() => this.platformService.width() >= DESKTOP_BREAKPOINT);
  protected readonly toPercentage = toPercentage;
  protected readonly competencesEnabled = inject(SettingsService).isSettingEnabled('competences');
  /** The career map that has led here. */
  protected readonly careerSelected = readCareerSelected(inject(Location));

  protected readonly jobRole = new Loaded(() => this.jobRolesService.getJobRoleById(this.id()));
  protected readonly recommended = new Loaded(() =>
    this.jobRole.value() ? this.learningService.getRecommendedByTags(this.id()) : NEVER,
  );
  protected readonly canBeFavourite = computed(() => typeof this.jobRole.value()?.favourite === 'boolean');

  protected readonly bookmark = new Bookmark(
    computed(() => ({ id: this.id(), isFavourite: this.jobRole.value()?.favourite })),
    () => 'job_role',
  );

  constructor() {
    inject(BreadcrumbService).followTitle(() => this.jobRole.value()?.name);
  }

  /** In the tap itself, or the browser refuses the window. */
  protected open(address: string): void {
    void this.resourceManagementService.launchLink(address);
  }

  /** To the map as it was left. In a browser the history knows it. */
  protected async returnToMap(): Promise<void> {
    if (await this.platformService.platformIs('web')) return this.previousRoute.stepBack();
    const state = { careerSelected: this.careerSelected };
    await this.router.navigateByUrl(NavigationLinks.Map.link, { state, info: GOING_BACK });
  }
}
