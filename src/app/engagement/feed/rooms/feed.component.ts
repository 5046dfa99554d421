import { Location } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  afterRenderEffect,
  inject,
  input,
  numberAttribute,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe, UnsentTextsService, injectOpenedNotification } from '@app/core';
import { SkeletonComponent, TryAgainComponent, ViewHeaderComponent } from '@app/ui/components';
import { Loaded, PagePlacesService } from '@app/widgets';
import { EmptyStateComponent, LoadingComponent, PageComponent } from '@app/widgets/components';
import { filter, noop, tap } from 'rxjs';
import { RecognitionRoomComponent } from '../../recognitions/recognition-room.component';
import { ReviewsRoomComponent } from '../../reviews/reviews-room.component';
import { Room } from '../feed.models';
import { FeedService } from '../feed.service';
import { findFirstRoom } from '../home-feed.service';
import { ButtonChannelComponent } from './button-channel.component';
import { FeedRoomComponent } from './feed-room.component';
import { SCROLL_TOP_DISTANCE, ScrollTopButtonComponent } from './scroll-top-button.component';

/** Reminders name this in place of the room for recognitions, whose identifier they don't know. */
const RECOGNITIONS_ROOM_ID = -1;

const toId = (text: unknown) => numberAttribute(text) || undefined;

/** The rooms of the operator, and the one that is open. */
@Component({
  selector: 'orvel-feed',
  imports: [
    ButtonChannelComponent,
    EmptyStateComponent,
    FeedRoomComponent,
    I18nPipe,
    LoadingComponent,
    PageComponent,
    RecognitionRoomComponent,
    ReviewsRoomComponent,
    ScrollTopButtonComponent,
    SkeletonComponent,
    TryAgainComponent,
    ViewHeaderComponent,
  ],
  templateUrl: './feed.component.html',
  styleUrl: './feed.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FeedComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly feedService = inject(FeedService);
  private readonly host = inject<ElementRef<Element>>(ElementRef).nativeElement;
  private readonly location = inject(Location);
  private readonly unsentTexts = inject(UnsentTextsService);

  readonly roomId = input(undefined, { transform: toId });
  readonly targetPostId = input(undefined, { transform: toId });

  private readonly openedNotification = injectOpenedNotification();
  protected readonly rooms = new Loaded(() => {
    this.openedNotification(); // it may be about a new room, or lead to another than the open one
    return this.feedService.getRooms().pipe(tap((rooms) => this.openFirstRoom(rooms)));
  });
  protected readonly selectedRoom = signal<Room | undefined>(undefined);
  protected readonly publishAllowed = toSignal(this.feedService.publishAllowed$, { requireSync: true });
  protected readonly showGoToTopButton = signal(false);
  private hasChosenRoom = false;
  private readonly content = viewChild<ElementRef<HTMLElement>>('content');

  constructor() {
    // Two answers come before the first post: time enough for the code that draws it.
    void import('./feed-room.component').catch(noop);
    const places = inject(PagePlacesService);
    afterRenderEffect((onCleanup) => {
      const content = this.content();
      const { roomType } = this.selectedRoom() ?? {};
      // Rooms of posts scroll by themselves.
      if (!content || (roomType !== 'recognitions_room' && roomType !== 'reviews_room')) return;
      const forgetPlace = places.open(content.nativeElement);
      onCleanup(forgetPlace);
      if (!this.hasChosenRoom) return;
      forgetPlace(); // it was that of another room
      content.nativeElement.scrollTop = 0;
    });
  }

  protected onSelectChannel(id: number): void {
    if (id === this.selectedRoom()?.id) return;
    this.unsentTexts
      .canLeave(this.host)
      .pipe(filter(Boolean), takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.chooseRoom(id));
  }

  protected onElementScroll({ scrollTop }: HTMLElement): void {
    this.showGoToTopButton.set(scrollTop > SCROLL_TOP_DISTANCE);
  }

  private chooseRoom(id: number): void {
    this.hasChosenRoom = true;
    this.openRoom(this.rooms.value()?.find((room) => room.id === id));
    // Stays with the page's place in the history: who goes back to the page finds the room that they had left.
    this.location.replaceState(this.location.path(), '', { ...this.getHistoryState(), roomId: id });
  }

  private openFirstRoom(rooms: Room[]): void {
    const lastRoomId = this.openedNotification() ? undefined : this.getHistoryState().roomId;
    const roomId = this.roomId();
    const room =
      rooms.find(({ id }) => id === lastRoomId) ?? (roomId ? findRoom(rooms, roomId) : findFirstRoom(rooms));
    this.openRoom(room);
    if (!room && roomId) this.feedService.setSelectedRoomId(roomId);
  }

  private openRoom(room?: Room): void {
    const content = this.content()?.nativeElement;
    if (content) content.scrollTop = 0;
    this.showGoToTopButton.set(false);
    this.feedService.publishAllowed.next(false); // until the room says otherwise
    this.selectedRoom.set(room);
    if (room) this.feedService.setSelectedRoomId(room.id);
  }

  private getHistoryState(): { roomId?: number } {
    return this.location.getState() ?? {};
  }
}

const findRoom = (rooms: Room[], roomId: number): Room | undefined =>
  rooms.find(({ id }) => id === roomId) ??
  rooms.find(({ roomType }) => roomId === RECOGNITIONS_ROOM_ID && roomType === 'recognitions_room');
