import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { SearchService } from '@app/company';
import { I18nPipe, UserService } from '@app/core';
import { FloatingButtonComponent, SkeletonComponent } from '@app/ui/components';
import { PagedList, PluralizePipe } from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { FeedService } from '../feed/feed.service';
import { RoomOverviewComponent } from '../feed/rooms/room-overview.component';
import { RecognitionEmptyListComponent } from './cards/recognition-empty-list.component';
import { RecognitionPostComponent } from './cards/recognition-post.component';
import { RecognitionReactionsService } from './recognition-reactions.service';
import { RecognitionService } from './recognition.service';

/** What everybody recognises in everybody else. */
@Component({
  selector: 'orvel-recognition-room',
  imports: [
    FloatingButtonComponent,
    I18nPipe,
    LoadingComponent,
    PluralizePipe,
    RecognitionEmptyListComponent,
    RecognitionPostComponent,
    RoomOverviewComponent,
    SkeletonComponent,
  ],
  templateUrl: './recognition-room.component.html',
  styleUrls: ['../feed/rooms/cards-room.scss', './recognition-room.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecognitionRoomComponent {
  private readonly recognitionService = inject(RecognitionService);
  private readonly searchService = inject(SearchService);

  protected readonly recognitions = new PagedList(
    (page) => this.recognitionService.getTimeLineRecognitions(page),
    (recognition) => recognition, // what comes on two pages stands there twice
  );
  protected readonly user = toSignal(inject(UserService).currentUser$);

  constructor() {
    inject(FeedService).publishAllowed.next(true);
    this.recognitionService.given$.pipe(takeUntilDestroyed()).subscribe(() => this.recognitions.reload());
    inject(RecognitionReactionsService).follow((change) =>
      this.recognitions.value.update((recognitions) =>
        recognitions?.map((recognition) => change(recognition)),
      ),
    );
  }

  protected openSearch(): void {
    this.searchService.openSearch();
  }
}
