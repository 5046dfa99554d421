import {
  ChangeDetectionStrategy,
  Component,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  untracked,
} from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule } from '@angular/forms';
import { I18nPipe } from '@app/core';
import {
  ButtonComponent,
  CalendarInputComponent,
  OrvelIconButtonComponent,
  OrvelIconComponent,
  OrvelInputComponent,
} from '@app/ui/components';
import { toCheckboxList } from '@app/widgets';
import { CheckboxComponent, RangeComponent, TagComponent } from '@app/widgets/components';
import { FilterBlok } from './filter-settings';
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

  readonly panel = input.required<FiltersPanelDirective>();

  protected readonly optionGroups = OPTION_GROUPS;
  protected readonly arrows = [
    { direction: 'asc', icon: 'arrow-up', sign: '↑' },
    { direction: 'desc', icon: 'arrow-down', sign: '↓' },
  ] as const;
  protected readonly filters = computed(() => this.panel().filters);
  protected readonly sortKeys = computed(() =>
    Object.entries(this.filters().settings().order ?? {})
      .filter(([, label]) => label)
      .map(([order, label]) => ({ order: order as SortKey, label })),
  );
  protected readonly maxDuration = computed(() => {
    const tiles = this.filters().tiles() ?? [];
    return tiles.reduce((longest, { durationMins = 0 }) => Math.max(longest, durationMins), 0);
  });
  /** Another list has other options, and with them another form. */
  protected readonly form = linkedSignal({
    source: () => this.filters().firstParameters(),
    computation: () => untracked(() => this.buildForm()),
  });

  constructor() {
    effect((onCleanup) => {
      const changes = this.form().valueChanges.subscribe(() => this.updateFilters());
      onCleanup(() => changes.unsubscribe());
    });
  }

  /** A tag that its search hides still counts. */
  protected shownTags(): FilterCheck[] {
    const text = this.form().getRawValue().tagSearch.toLocaleLowerCase().normalize().trim();
    return this.filters()
      .filterParameters()
      .tags!.filter(({ name }) => name.includes(text));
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
    this.filters().filter({
      search: form.search || undefined,
      dateFrom: form.dateFrom ?? undefined,
      dateTo: form.dateTo ?? undefined,
      duration: Number(form.duration) || undefined,
      types: toCheckboxList(form.types),
      resourceTypes: toCheckboxList(form.resourceTypes),
      status: toCheckboxList(form.status),
      tags: toCheckboxList(form.tags),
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
      types: groupOf(parameters.types),
      resourceTypes: groupOf(parameters.resourceTypes),
      status: groupOf(parameters.status),
      tags: groupOf(parameters.tags),
      tagSearch: '',
    });
  }
}
