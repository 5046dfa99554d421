import { ChangeDetectionStrategy, Component, computed, inject, input, output, signal } from '@angular/core';
import { map } from 'rxjs';
import { OrvelIconComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { CompanyRating, CompanyRatingService } from './company-rating.service';

/** A star for each step of the operator's scale. Name it with "aria-labelledby". */
@Component({
  selector: 'orvel-company-rating-picker',
  imports: [LoadingComponent, OrvelIconComponent],
  template: `
    @for (rating of ratings.value(); track rating.id) {
      <label
        [class.lit]="rating.ratingValue <= litValue()"
        (pointerenter)="hoveredRating.set(rating)"
        (pointerleave)="hoveredRating.set(null)"
      >
        <input
          class="visually-hidden"
          type="radio"
          name="company-rating"
          [checked]="rating.ratingValue === ratingValue()"
          [attr.aria-label]="rating.text || rating.ratingValue"
          (change)="selectRating(rating)"
        />
        <orvel-icon [icon]="rating.ratingValue <= litValue() ? 'star-fill' : 'star'" />
      </label>
    }
    <span class="text">{{ hoveredRating()?.text || chosenRating()?.text }}</span>
    <orvel-loading [of]="ratings" />
  `,
  styleUrl: './company-rating-picker.component.scss',
  host: { role: 'radiogroup' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompanyRatingPickerComponent {
  private readonly companyRatingService = inject(CompanyRatingService);

  /** What is saved, and what is chosen, is a part of the scale: 0 to 1. */
  readonly savedRatingValue = input(0);
  readonly ratingSelected = output<number>();

  protected readonly ratings = new Loaded(() =>
    this.companyRatingService
      .getCompanyRatings()
      .pipe(map((ratings) => ratings.sort((one, other) => one.ratingValue - other.ratingValue))),
  );
  private readonly stepCount = computed(() => this.ratings.value()?.length ?? 0);
  protected readonly chosenRating = signal<CompanyRating | undefined>(undefined);
  protected readonly ratingValue = computed(
    () => this.chosenRating()?.ratingValue ?? Math.round(this.savedRatingValue() * this.stepCount()),
  );
  protected readonly hoveredRating = signal<CompanyRating | null>(null);
  protected readonly litValue = computed(() => this.hoveredRating()?.ratingValue ?? this.ratingValue());

  protected selectRating(rating: CompanyRating): void {
    this.chosenRating.set(rating);
    this.ratingSelected.emit(rating.ratingValue / this.stepCount());
  }
}
