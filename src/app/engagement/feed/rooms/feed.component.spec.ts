import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { PushNotificationService, UnsentTextsService } from '@app/core';
import { answer, controlNamed, provideServer, provideTexts, refuse } from '@app/core/testing';
import { firstValueFrom, of } from 'rxjs';
import { FeedService } from '../feed.service';
import { FeedComponent } from './feed.component';

const ROOMS = [
  { id: 21, name: 'Kitchen', room_type: 'recognitions_room', default: true },
  { id: 22, name: 'Bar', room_type: 'reviews_room', default: true },
  { id: 23, name: 'Terrace', room_type: 'reviews_room' },
];

describe('FeedComponent', () => {
  beforeEach(async () => {
    await TestBed.configureTestingModule({
      imports: [FeedComponent],
      providers: [provideRouter([]), provideServer(), provideTexts()],
    }).compileComponents(); // some rooms are pieces of their own
    history.replaceState(null, '');
  });

  async function open(roomId?: string) {
    const fixture = TestBed.createComponent(FeedComponent, {
      bindings: [inputBinding('roomId', () => roomId)],
    });
    await fixture.whenStable();
    const page: HTMLElement = fixture.nativeElement;
    const openRoom = () => page.querySelector('[aria-pressed=true]')?.textContent.trim();
    return { fixture, page, openRoom };
  }

  it.each([
    { address: 'no room', room: 'Reviews', selectedId: 22 },
    { address: 'a room', roomId: '21', room: 'Recognitions', selectedId: 21 },
    { address: 'the room for recognitions', roomId: '-1', room: 'Recognitions', selectedId: 21 },
    { address: 'a room that is gone', roomId: '99', room: undefined, selectedId: 99 },
    { address: 'nonsense', roomId: 'abc', room: 'Reviews', selectedId: 22 },
  ])('opens $room when the address names $address', async ({ roomId, room, selectedId }) => {
    const { fixture, openRoom } = await open(roomId);
    answer('/v1/eng/rooms', ROOMS);
    await fixture.whenStable();
    expect(openRoom()).toBe(room);
    expect(await firstValueFrom(TestBed.inject(FeedService).getSelectedRoomId())).toBe(selectedId);
  });

  it('opens the room again that was left', async () => {
    const { fixture, page } = await open();
    answer('/v1/eng/rooms', ROOMS);
    await fixture.whenStable();
    controlNamed('Recognitions', page).click();
    fixture.destroy();

    const again = await open();
    answer('/v1/eng/rooms', ROOMS);
    await again.fixture.whenStable();
    expect(again.openRoom()).toBe('Recognitions');
  });

  it('stays in a room for whoever would rather go on typing', async () => {
    const { fixture, page, openRoom } = await open('-1');
    answer('/v1/eng/rooms', ROOMS);
    await fixture.whenStable();
    TestBed.inject(UnsentTextsService).canLeave = (place) => of(place !== page);
    controlNamed('Reviews', page).click();
    await fixture.whenStable();
    expect(openRoom()).toBe('Recognitions');
  });

  it('opens the room that a notification leads to, whichever is open', async () => {
    const { fixture, page, openRoom } = await open('-1');
    answer('/v1/eng/rooms', ROOMS);
    await fixture.whenStable();
    controlNamed('Reviews', page).click();
    TestBed.inject(PushNotificationService).closeDrawers();
    await TestBed.inject(Router).navigateByUrl('/');
    await fixture.whenStable();
    answer('/v1/eng/rooms', ROOMS);
    await fixture.whenStable();
    expect(openRoom()).toBe('Recognitions');
  });

  it('never takes a failure for an operator without rooms', async () => {
    const { fixture, page } = await open();
    refuse('/v1/eng/rooms');
    await fixture.whenStable();
    controlNamed('Try again', page).click();
    answer('/v1/eng/rooms', []);
    await fixture.whenStable();
    expect(page.querySelector('h2')?.textContent).toBe('No channels available yet');
  });
});
