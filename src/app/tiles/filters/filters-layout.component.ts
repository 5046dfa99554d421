import {
  ChangeDetectionStrategy,
  Component,
  PendingTasks,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  untracked,
} from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule } from '@angular/forms';
import { I18nPipe, I18nService, painted, toSearchable } from '@app/core';
import {
  ButtonComponent,
  CalendarInputComponent,
  OrvelIconButtonComponent,
  OrvelIconComponent,
  OrvelInputComponent,
} from '@app/ui/components';
import { toCheckboxList } from '@app/widgets';
import { CheckboxComponent, RangeComponent, TagComponent } from '@app/widgets/components';
import { switchMap } from 'rxjs';
import { FilterBlok, SortArrow } from './filter-settings';
import { FilterCheck, SortDirection, SortKey, TileFilterParameters } from './filter-tiles';
import type { FiltersPanelDirective } from './filters-panel.directive';

/** The template of every filter panel. */
export const filtersTemplate = `<orvel-filters-layout [panel]="this" />`;

/** The sections with check boxes. */
const OPTION_GROUPS: Partial<
  Record<FilterBlok, { group: 'types' | 'resourceTypes' | 'status'; title: string }>
> = {
  typeControl: { group: 'types', title: 'tiles.filter.by-type' },
  resourceTypeControl: { group: 'resourceTypes', title: 'tiles.filter.by-resource-type' },
  statusControl: { group: 'status', title: 'tiles.filter.by-status' },
};

/** The sections with tags, which have a search of their own. */
const TAG_GROUPS: Partial<Record<FilterBlok, { group: 'tags' | 'allergens'; title: string }>> = {
  tagsControl: { group: 'tags', title: 'common.tags' },
  allergensControl: { group: 'allergens', title: 'common.allergens' },
};

/** The sections with a slider, which ends at the longest time of the list. */
const SLIDERS: Partial<
  Record<FilterBlok, { time: 'duration' | 'preparationTime' | 'cookingTime'; title: string }>
> = {
  durationControl: { time: 'duration', title: 'tiles.filter.by-duration' },
  preparationTimeControl: { time: 'preparationTime', title: 'recipe-cards.heading.prep-time' },
  cookingTimeControl: { time: 'cookingTime', title: 'recipe-cards.heading.cooking-time' },
};

/** A form for the filters of a list. Every change acts at once. */
@Component({
  selector: 'orvel-filters-layout',
  imports: [
    ButtonComponent,
    CalendarInputComponent,
    CheckboxComponent,
    I18nPipe,
    OrvelIconButtonComponent,
    OrvelIconComponent,
    OrvelInputComponent,
    RangeComponent,
    ReactiveFormsModule,
    TagComponent,
  ],
  templateUrl: './filters-layout.component.html',
  styleUrl: './filters-layout.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FiltersLayoutComponent {
  private readonly formBuilder = inject(NonNullableFormBuilder);
  private readonly i18n = inject(I18nService);

  readonly panel = input.required<FiltersPanelDirective>();

  protected readonly optionGroups = OPTION_GROUPS;
  protected readonly tagGroups = TAG_GROUPS;
  protected readonly sliders = SLIDERS;
  protected readonly arrows: readonly SortArrow[] = [
    { direction: 'asc', icon: 'arrow-up', sign: '↑' },
    { direction: 'desc', icon: 'arrow-down', sign: '↓' },
  ];
  protected readonly filters = computed(() => this.panel().filters);
  protected readonly sortKeys = computed(() =>
    Object.entries(this.filters().settings().order ?? {})
      .filter(([, label]) => label)
      .map(([order, label]) => ({ order: order as SortKey, label })),
  );
  protected readonly longest = computed(() => {
    const tiles = this.filters().tiles() ?? [];
    const longestOf = (time: 'durationMins' | 'prepTime' | 'cookingTime') =>
      tiles.reduce((longest, tile) => Math.max(longest, tile[time] ?? 0), 0);
    return {
      duration: longestOf('durationMins'),
      preparationTime: longestOf('prepTime'),
      cookingTime: longestOf('cookingTime'),
    };
  });
  /** Another list has other options, and with them another form. */
  protected readonly form = linkedSignal({
    source: () => this.filters().firstParameters(),
    computation: () => untracked(() => this.buildForm()),
  });

  protected readonly tagSearches = linkedSignal(() => this.form().getRawValue().tagSearches);

  constructor() {
    const pendingTasks = inject(PendingTasks);
    effect((onCleanup) => {
      // What was typed or tapped is seen first: a slow phone needs longer for the tags and the list.
      const changes = this.form()
        .valueChanges.pipe(
          switchMap(() => {
            const change = painted();
            pendingTasks.run(() => change); // the page counts as unfinished until then
            return change;
          }),
        )
        .subscribe(() => this.updateFilters());
      onCleanup(() => changes.unsubscribe());
    });
  }

  /** A kind of item that is new to the app has the service's own name. */
  protected labelOf(type: string): string {
    return this.i18n.translateKnown(type === 'noticeboard' ? 'label.noticeboard' : `tile.${type}`) || type;
  }

  /** A tag that its search hides still counts. */
  protected shownTags(search: string, tags: FilterCheck[] = []): FilterCheck[] {
    const text = toSearchable(search);
    return tags.filter(({ name }) => name.includes(text));
  }

  protected changeOrder(order: SortKey, direction: SortDirection): void {
    this.filters().filter({ order, direction });
    this.panel().update.emit();
  }

  protected resetFilters(earlier?: TileFilterParameters): void {
    this.filters().reset(earlier);
    this.form.set(this.buildForm());
    this.panel().update.emit();
  }

  protected cancel(): void {
    this.resetFilters(this.panel().initialFilters);
    this.panel().dismiss.emit();
    this.panel().closed.emit();
  }

  private updateFilters(): void {
    const form = this.form().getRawValue();
    this.tagSearches.set(form.tagSearches);
    this.filters().filter({
      search: form.search || undefined,
      dateFrom: form.dateFrom ?? undefined,
      dateTo: form.dateTo ?? undefined,
      duration: Number(form.duration) || undefined,
      preparationTime: Number(form.preparationTime) || undefined,
      cookingTime: Number(form.cookingTime) || undefined,
      types: toCheckboxList(form.types),
      resourceTypes: toCheckboxList(form.resourceTypes),
      status: toCheckboxList(form.status),
      tags: toCheckboxList(form.tags),
      allergens: toCheckboxList(form.allergens),
    });
    this.panel().update.emit();
  }

  private buildForm() {
    const parameters = this.filters().filterParameters();
    const groupOf = (options: FilterCheck[] = []) =>
      this.formBuilder.group(Object.fromEntries(options.map(({ name, checked }) => [name, checked])));
    return this.formBuilder.group({
      search: parameters.search ?? '',
      dateFrom: parameters.dateFrom ?? null,
      dateTo: parameters.dateTo ?? null,
      duration: parameters.duration ?? 0,
      preparationTime: parameters.preparationTime ?? 0,
      cookingTime: parameters.cookingTime ?? 0,
      types: groupOf(parameters.types),
      resourceTypes: groupOf(parameters.resourceTypes),
      status: groupOf(parameters.status),
      tags: groupOf(parameters.tags),
      allergens: groupOf(parameters.allergens),
      tagSearches: this.formBuilder.group({ tags: '', allergens: '' }),
    });
  }
}
