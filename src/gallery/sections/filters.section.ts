import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule } from '@angular/forms';
import { I18nPipe } from '@app/core';
import { ButtonComponent, FabComponent, PillComponent } from '@app/ui/components';
import { FilterSettings, Tile, TileFiltersService } from '@app/tiles';
import { FiltersLayoutComponent, FiltersPanelDirective } from '@app/tiles/components';
import { CheckedName, toCheckboxFormConfig, toCheckboxList } from '@app/widgets';
import {
  CheckboxComponent,
  FabButtonFilterComponent,
  FloatingSectionComponent,
} from '@app/widgets/components';
import { ExampleComponent } from '../example.component';

const COURSES = [
  { name: 'Wine service', type: 'Online Module' },
  { name: 'Opening the bar', type: 'Workbook' },
  { name: 'Food safety', type: 'Online Module' },
  { name: 'How was your week?', type: 'Survey' },
];

class GalleryFiltersService extends TileFiltersService {
  override readonly settings = signal<FilterSettings>({
    filterBloks: [
      'dateControl',
      'typeControl',
      'tagsControl',
      'durationControl',
      'statusControl',
      'orderByControl',
    ],
    order: { dueDate: 'tiles.filter.order-by.date', title: 'tiles.filter.order-by.title' },
  });
  override readonly tiles = signal<Tile[]>([
    { id: 1, type: 'module', title: 'Wine service', tags: ['Bar', 'Wine'], durationMins: 40 },
    { id: 2, type: 'workbook', title: 'Opening the bar', tags: ['Bar'], status: 'Incomplete' },
    { id: 3, type: 'noticeboard', title: 'Uniforms', status: 'Unread', dueDate: new Date(2026, 9, 9) },
  ]);
}

@Component({
  selector: 'gallery-filters',
  imports: [
    ButtonComponent,
    CheckboxComponent,
    ExampleComponent,
    FabButtonFilterComponent,
    FabComponent,
    FiltersLayoutComponent,
    FloatingSectionComponent,
    I18nPipe,
    PillComponent,
    ReactiveFormsModule,
  ],
  templateUrl: './filters.section.html',
  styleUrl: './filters.section.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class FiltersSection extends FiltersPanelDirective {
  override readonly filters = new GalleryFiltersService();

  protected readonly types = ['Online Module', 'Survey', 'Workbook'];
  protected readonly form = inject(NonNullableFormBuilder).group(toCheckboxFormConfig(this.types));

  protected readonly isOpen = signal(false);
  private readonly applied = signal<CheckedName[]>(toCheckboxList(this.form.getRawValue()));
  protected readonly areFiltersApplied = computed(() => this.applied().some((type) => !type.checked));
  protected readonly shownCourses = computed(() => {
    const names = this.applied().flatMap(({ name, checked }) => (checked ? name : []));
    return COURSES.filter((course) => names.includes(course.type));
  });

  protected apply(): void {
    this.applied.set(toCheckboxList(this.form.getRawValue()));
    this.isOpen.set(false);
  }

  protected reset(): void {
    this.form.reset();
    this.apply();
  }
}
