import { ChangeDetectionStrategy, Component, computed, inject, input, numberAttribute } from '@angular/core';
import {
  BreadcrumbService,
  CaptionPipe,
  I18nPipe,
  I18nService,
  NotificationService,
  unescapeSlugBrackets,
} from '@app/core';
import { LearningResourceType } from '@app/tiles';
import { OrvelIconComponent, OrvelSpinnerComponent, PillComponent } from '@app/ui/components';
import { CountedPipe, Loaded } from '@app/widgets';
import { MarkupComponent } from '@app/widgets/components';
import { NEVER } from 'rxjs';
import { LearningService } from '../explore/learning.service';
import { ResourceManagementService } from '../resource-management.service';
import { DetailsPageComponent } from './details-page.component';
import { LearningContentComponent } from './learning-content.component';
import { LearningFileComponent } from './learning-file.component';

const { image, link, module, pdf, powerpoint, soundcloud, video } = LearningResourceType;

/** Not those of the cards. */
const ICONS: Readonly<Record<string, string | undefined>> = {
  [video]: 'youtube',
  [pdf]: 'archive',
  [link]: 'link',
  [image]: 'image',
  [module]: 'computer',
  [soundcloud]: 'headphones',
  [powerpoint]: 'powerpoint',
};

/** Their launch address answers with the file itself. */
const FILES: readonly string[] = [pdf, image, powerpoint];

/** An item that people learn from on their own, with its content. */
@Component({
  selector: 'orvel-learning-details',
  imports: [
    CaptionPipe,
    CountedPipe,
    DetailsPageComponent,
    I18nPipe,
    LearningContentComponent,
    LearningFileComponent,
    MarkupComponent,
    OrvelIconComponent,
    OrvelSpinnerComponent,
    PillComponent,
  ],
  templateUrl: './learning-details.component.html',
  styleUrls: ['../../../styles/about.scss', './learning-details.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LearningDetailsComponent {
  private readonly i18n = inject(I18nService);
  private readonly learningService = inject(LearningService);
  private readonly notificationService = inject(NotificationService);
  private readonly resourceManagementService = inject(ResourceManagementService);

  readonly id = input.required({ transform: numberAttribute });
  /** Known before the item is. */
  readonly title = input('', { transform: unescapeSlugBrackets });
  readonly isBitesizeLearning = input(false, { transform: (text?: string) => text === 'true' });
  /** The collection that has led here, and its address. */
  readonly collectionTitle = input<string>();
  readonly previousUrl = input<string>();

  protected readonly learning = new Loaded(() =>
    this.learningService.getLearning(this.id(), this.isBitesizeLearning()),
  );
  protected readonly type = computed(() => this.learning.value()?.subResourceType?.toLowerCase() ?? '');
  protected readonly typeLabel = computed(() => this.i18n.translateKnown(`tile.${this.type()}`));
  protected readonly icon = computed(() => ICONS[this.type()] ?? 'question-circle');
  protected readonly isFile = computed(() => FILES.includes(this.type()));
  protected readonly isModule = computed(() => this.type() === module);
  /** Asked for in any case: the service counts the item as opened. */
  protected readonly launch = new Loaded(() =>
    this.learning.value() && !this.isFile()
      ? this.learningService.getLearningResource(this.id(), this.isBitesizeLearning())
      : NEVER,
  );

  constructor() {
    const findTitle = () => this.learning.value()?.title;
    inject(BreadcrumbService).followTitle(findTitle, this.collectionTitle, this.previousUrl);
  }

  /** In the tap itself, or the browser refuses the window. */
  protected launchModule(): void {
    if (this.launch.isLoading()) return; // the address is on its way
    const { launchUrl } = this.launch.value() ?? {};
    this.notificationService.showOutcome(this.resourceManagementService.launchModule(launchUrl ?? ''));
    if (this.launch.hasFailed()) this.launch.retry();
  }
}
