import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule } from '@angular/forms';
import { I18nPipe } from '@app/core';
import { ButtonComponent, FabComponent, PillComponent } from '@app/ui/components';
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

@Component({
  selector: 'gallery-filters',
  imports: [
    ButtonComponent,
    CheckboxComponent,
    ExampleComponent,
    FabButtonFilterComponent,
    FabComponent,
    FloatingSectionComponent,
    I18nPipe,
    PillComponent,
    ReactiveFormsModule,
  ],
  templateUrl: './filters.section.html',
  styleUrl: './filters.section.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class FiltersSection {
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
