import {
  ChangeDetectionStrategy,
  Component,
  computed,
  inject,
  input,
  linkedSignal,
  output,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { CaptionPipe, I18nPipe, UserInfo, injectOpenedNotification } from '@app/core';
import { DrawerComponent, SkeletonComponent } from '@app/ui/components';
import { Loaded, PagedList, openNamedRecord } from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { EMPTY, map, of } from 'rxjs';
import { ProfileListHeaderComponent } from '../profile-lists/profile-list-header.component';
import { RecognitionEmptyListComponent } from './cards/recognition-empty-list.component';
import { RecognitionPostComponent } from './cards/recognition-post.component';
import { RecognitionRowComponent } from './cards/recognition-row.component';
import { RecognitionReactionsService } from './recognition-reactions.service';
import {
  RecognitionDetails,
  RecognitionListType,
  RecognitionType,
  identifyRecognition,
} from './recognition.models';
import { RecognitionService } from './recognition.service';
import { UserInfoToRecognizerMapper } from './recognizer.mappers';

/** The recognitions that one employee has received or given. */
@Component({
  selector: 'orvel-recognition-list',
  imports: [
    CaptionPipe,
    DrawerComponent,
    I18nPipe,
    LoadingComponent,
    ProfileListHeaderComponent,
    RecognitionEmptyListComponent,
    RecognitionPostComponent,
    RecognitionRowComponent,
    SkeletonComponent,
  ],
  templateUrl: './recognition-list.component.html',
  styleUrls: ['../profile-lists/rows.scss', './recognition-list.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecognitionListComponent {
  private readonly recognitionService = inject(RecognitionService);
  private readonly recognizerMapper = inject(UserInfoToRecognizerMapper);

  readonly userInfo = input.required<UserInfo>();
  /** Without one, all of them come. */
  readonly recognitionLimit = input<number>();
  readonly hideRecognitionsHeader = input(false);
  /** The one to open, and the list that it is in. */
  readonly recognitionId = input<number>();
  readonly recognitionType = input<RecognitionListType>();
  readonly onSeeAll = output();

  protected readonly listTypes = [
    { type: 'Received', label: 'recognition.received' },
    { type: 'Given', label: 'recognition.given' },
  ] as const;
  private readonly openedNotification = injectOpenedNotification();
  /** The user may choose another than the address names, until the next notification. */
  protected readonly listType = linkedSignal<unknown, RecognitionListType>({
    source: this.openedNotification,
    computation: (_, previous) => this.recognitionType() ?? previous?.value ?? 'Received',
  });

  private readonly userId = computed(() => this.userInfo().id ?? -1);
  protected readonly recognitions = new PagedList((page) => this.getRecognitions(page), identifyRecognition);
  protected readonly shownRecognitions = computed(() =>
    this.recognitions.items().slice(0, this.recognitionLimit() || undefined),
  );
  protected readonly selectedRecognition = signal<RecognitionDetails | undefined>(undefined);
  /** The answers to a group come only with its own record. */
  protected readonly details = new Loaded(() => {
    const recognition = this.selectedRecognition();
    if (recognition?.recognitionType === RecognitionType.GROUP)
      return this.recognitionService.getGroupRecognitionDetails(recognition.id);
    return recognition ? of(recognition) : EMPTY;
  });

  constructor() {
    this.recognitionService.given$.pipe(takeUntilDestroyed()).subscribe(() => this.recognitions.reload());
    inject(RecognitionReactionsService).follow((change) => {
      this.recognitions.value.update((recognitions) =>
        recognitions?.map((recognition) => change(recognition)),
      );
      this.details.value.update((recognition) => recognition && change(recognition));
    });
    // Without the list's type the number could be that of another recognition.
    const namedId = () => (this.recognitionType() ? this.recognitionId() : undefined);
    openNamedRecord(this.recognitions, namedId, (recognition) => this.selectRecognition(recognition));
  }

  protected setRecognitionType(type: RecognitionListType): void {
    if (type === this.listType()) return;
    this.listType.set(type);
    this.selectRecognition(undefined);
  }

  protected selectRecognition(recognition?: RecognitionDetails): void {
    this.selectedRecognition.set(recognition);
  }

  private getRecognitions(page: number) {
    this.openedNotification(); // it may be about a new one
    const id = this.userId();
    if (this.listType() === 'Received') return this.recognitionService.getReceivedRecognitions(id, page);
    return this.recognitionService.getSentRecognitions(id, page).pipe(
      map((recognitions) => {
        const creatorUser = this.recognizerMapper.map(this.userInfo());
        return {
          ...recognitions,
          items: recognitions.items.map((recognition) => ({ ...recognition, creatorUser })),
        };
      }),
    );
  }
}
