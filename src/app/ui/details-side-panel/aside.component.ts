import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { I18nPipe, I18nService, OrvelDatePipe, OutsideAddressService, ReplaceTextPipe } from '@app/core';
import { PillComponent } from '../badges/pill.component';
import { OrvelIconComponent } from '../icons/orvel-icon.component';
import { OrvelSpinnerComponent } from '../loading/orvel-spinner.component';
import { ProgressBarComponent } from '../progress/progress-bar.component';
import { RecipeDetails } from './recipe-details';

/** The column beside the main content of a detail page. The page's own controls go into "area-1" and "area-2". */
@Component({
  selector: 'orvel-aside',
  imports: [
    I18nPipe,
    OrvelDatePipe,
    OrvelIconComponent,
    OrvelSpinnerComponent,
    PillComponent,
    ProgressBarComponent,
    ReplaceTextPipe,
  ],
  templateUrl: './aside.component.html',
  styleUrl: './aside.component.scss',
  host: { '[attr.title]': 'null' }, // or the browser shows it as a hint everywhere
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AsideComponent {
  readonly title = input<string>();
  readonly statusValue = input<string>();
  readonly statusLabel = input<string>();
  readonly dueDate = input<Date | string>();
  readonly completedPercentage = input<number>();
  readonly guidanceDocumentName = input<string>();
  readonly guidanceDocumentUrl = input<string>();
  readonly descriptionLable = input<string>();
  readonly descriptionBody = input<string>();
  readonly progressFlag = input(true);
  readonly icon = input('target');
  readonly recipeDetails = input<RecipeDetails>();
  readonly isLoading = input(false);
  readonly hideDetailsHeading = input(false);
  readonly showDefaultThemeBackground = input(false);

  private readonly outsideAddressService = inject(OutsideAddressService);
  private readonly language = inject(I18nService).getCurrentCulture();
  protected readonly percentage = computed(() =>
    (this.completedPercentage() ?? 0).toLocaleString(this.language, { maximumFractionDigits: 2 }),
  );

  protected openGuidanceDocument(event: Event): void {
    event.preventDefault();
    void this.outsideAddressService.open(this.guidanceDocumentUrl());
  }
}
