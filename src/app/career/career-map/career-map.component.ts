import { Location } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  computed,
  inject,
  linkedSignal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationSkipped, Router } from '@angular/router';
import { PlatformService, onStepBack } from '@app/core';
import { toSlugTitle } from '@app/tiles';
import { CareerSection } from '@app/ui';
import { SkeletonComponent, ViewHeaderComponent } from '@app/ui/components';
import { Loaded, PagePlacesService } from '@app/widgets';
import {
  EmptyStateComponent,
  LoadingComponent,
  PageComponent,
  SliderComponent,
} from '@app/widgets/components';
import { filter } from 'rxjs';
import { CareerTabsComponent } from '../career-tabs.component';
import { ButtonAsideComponent } from './button-aside.component';
import { CareerMapSlideCardComponent } from './career-map-slide-card.component';
import { CareerMap, CareerTreeItem } from './career-map.models';
import { CareerMapService } from './career-map.service';
import { readCareerSelected } from './career-selected';
import { TreeComponent } from './tree.component';

/** The career maps of the operator, and the ways through its job roles on the one that is open. */
@Component({
  selector: 'orvel-career-map',
  imports: [
    ButtonAsideComponent,
    CareerTabsComponent,
    EmptyStateComponent,
    LoadingComponent,
    PageComponent,
    SkeletonComponent,
    SliderComponent,
    TreeComponent,
    ViewHeaderComponent,
  ],
  templateUrl: './career-map.component.html',
  styleUrls: ['../../../styles/beside-list.scss', './career-map.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CareerMapComponent {
  private readonly careerMapService = inject(CareerMapService);
  private readonly location = inject(Location);
  private readonly router = inject(Router);

  protected readonly section = CareerSection.Map;
  protected readonly slideCard = CareerMapSlideCardComponent;
  protected readonly sliderConfig = {
    perPage: 1,
    drag: false,
    gap: 8,
    arrows: false,
    focus: 0,
    omitEnd: true,
  };
  protected readonly isMobile = inject(PlatformService).isMobile;
  private readonly content = viewChild<ElementRef<HTMLElement>>('content');

  protected readonly careerMaps = new Loaded(() => this.careerMapService.getCareerMaps());
  /** Wide windows always show a map, narrow ones begin with the list. A map stays open when the window changes. */
  protected readonly careerSelected = linkedSignal<
    { maps: CareerMap[]; isMobile: boolean },
    CareerMap | undefined
  >({
    source: () => ({ maps: this.careerMaps.value() ?? [], isMobile: this.isMobile() }),
    computation: ({ maps, isMobile }, previous) => {
      const id = previous?.value?.id ?? readCareerSelected(this.location);
      return maps.find((map) => map.id === id) ?? (isMobile ? undefined : maps[0]);
    },
  });
  /** Phones have no room for the list beside it. */
  protected readonly coversList = computed(() => this.isMobile() && !!this.careerSelected());

  constructor() {
    const places = inject(PagePlacesService);
    afterRenderEffect((onCleanup) => {
      const content = this.content()?.nativeElement;
      if (content) onCleanup(places.open(content));
    });
    onStepBack(() => this.onSelectCareerMap(), this.coversList);
    // The trail above an open map leads to this very page.
    this.router.events
      .pipe(
        filter((event) => event instanceof NavigationSkipped && this.coversList()),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.onSelectCareerMap());
  }

  /** None leads back to the list. */
  protected onSelectCareerMap(map?: CareerMap): void {
    this.careerSelected.set(map);
    this.content()!.nativeElement.scrollTop = 0;
    this.keepSelected();
  }

  protected navigateToJobRoleDetails({ id, label }: CareerTreeItem): void {
    this.keepSelected();
    const state = { careerSelected: this.careerSelected()?.id };
    void this.router.navigateByUrl(`/career/job-roles/${id}/${toSlugTitle(label)}`, { state });
  }

  /** For coming back, also to a map that nobody had to choose: by then the window may be a narrow one. */
  private keepSelected(): void {
    const state = { ...(this.location.getState() as object), careerSelected: this.careerSelected()?.id };
    this.location.replaceState(this.location.path(), '', state);
  }
}
