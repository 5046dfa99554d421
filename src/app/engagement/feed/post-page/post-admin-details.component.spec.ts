import { inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { AppEvent, AppEventType, EventNotifierService, NotificationService } from '@app/core';
import { answer, controlNamed, press, provideServer, provideTexts, refuse } from '@app/core/testing';
import { postDetailsReply } from '../../testing';
import { PostDetailsMapper } from '../post-details.mapper';
import { PostAdminDetailsComponent } from './post-admin-details.component';

describe('PostAdminDetailsComponent', () => {
  async function open() {
    await TestBed.configureTestingModule({
      imports: [PostAdminDetailsComponent],
      providers: [provideRouter([]), provideServer(), provideTexts()],
    }).compileComponents(); // its comments are a piece of their own
    const id = signal(7);
    const fixture = TestBed.createComponent(PostAdminDetailsComponent, {
      bindings: [inputBinding('id', id)],
    });
    await fixture.whenStable();
    const page: HTMLElement = fixture.nativeElement;
    const title = () => page.querySelector('h1')?.textContent.trim();
    return { fixture, id, page, title };
  }

  it('follows its address, and what happens to its own post', async () => {
    const { fixture, id, title } = await open();
    const navigateByUrl = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
    const notify = async (event: AppEvent) => {
      TestBed.inject(EventNotifierService).emitEvent(event);
      await fixture.whenStable();
    };
    const updated = (id: number): AppEvent => ({
      type: AppEventType.PostUpdated,
      data: TestBed.inject(PostDetailsMapper).map(postDetailsReply({ id, title: `New ${id}` })),
    });
    answer('/v1/eng/posts/7', postDetailsReply({ id: 7 }));
    id.set(8);
    await fixture.whenStable();
    answer('/v1/eng/posts/8', postDetailsReply({ id: 8 }));
    await notify({ type: AppEventType.PostUpdated, data: undefined });
    await notify(updated(7));
    expect(title()).toBe('Menu');
    await notify(updated(8));
    expect(title()).toBe('New 8');

    await notify({ type: AppEventType.PostDeleted, data: { id: 7 } });
    expect(navigateByUrl).not.toHaveBeenCalled();
    await notify({ type: AppEventType.PostDeleted, data: { id: 8 } });
    expect(navigateByUrl).toHaveBeenCalledWith('/feed', { replaceUrl: true });
  });

  it('has the user confirm the post, and says when something fails', async () => {
    const { fixture, page } = await open();
    refuse('/v1/eng/posts/7');
    await fixture.whenStable();
    const { notifier } = TestBed.inject(NotificationService);
    const [loadingFailure] = notifier.notifications;
    controlNamed('Try again', page).click();
    answer('/v1/eng/posts/7', postDetailsReply({ id: 7, can_be_marked_as_read: true }));
    await fixture.whenStable();

    const confirm = () => press('I’ve read this communication');
    await confirm();
    await confirm();
    refuse('/v1/eng/posts/7/mark_as_read');
    await fixture.whenStable();
    await confirm();
    refuse('/v1/eng/posts/7/mark_as_read', 0); // only the answer has got lost
    answer('/v1/eng/posts/7', postDetailsReply({ id: 7, current_user_has_marked_as_read: true }));
    await fixture.whenStable();
    expect(page.querySelector('orvel-badge')!.textContent.trim()).toBe('Read');
    expect(page.querySelector('orvel-button')).toBeNull();
    expect(notifier.notifications.at(-1)).not.toBe(loadingFailure);
  });
});
