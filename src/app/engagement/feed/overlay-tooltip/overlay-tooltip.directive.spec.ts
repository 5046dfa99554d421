import { Component, inject, input, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { controlNamed, provideServer, provideTexts } from '@app/core/testing';
import { OverlayTooltipRef } from './overlay-tooltip-ref';
import { OverlayTooltipDirective } from './overlay-tooltip.directive';

@Component({
  template: '{{ data().names }} <button (click)="ref.closeTooltipRef(\'see-more\')">All</button>',
})
class NamesComponent {
  readonly data = input.required<{ names: string }>();
  readonly position = input();
  readonly alignment = input();
  readonly maxWidth = input();
  readonly isMobile = input();
  protected readonly ref = inject(OverlayTooltipRef);
}

@Component({
  imports: [OverlayTooltipDirective],
  template: `
    <button
      [orvelOverlayTooltip]="content"
      [tooltipContent]="{ names: names() }"
      [tooltipDisabled]="!names()"
      [mobileMode]="isMobile()"
      (tooltipEvent)="events.push($event)"
    >
      Like
    </button>
  `,
})
class PostComponent {
  protected readonly content = NamesComponent;
  readonly names = signal('Mei');
  readonly isMobile = signal(false);
  readonly events: string[] = [];
}

describe('OverlayTooltipDirective', () => {
  async function open(isMobile = false) {
    TestBed.configureTestingModule({ providers: [provideServer(), provideTexts()] });
    const fixture = TestBed.createComponent(PostComponent);
    const post = fixture.componentInstance;
    post.isMobile.set(isMobile);
    await fixture.whenStable();
    vi.useFakeTimers();
    const button = controlNamed('Like', fixture.nativeElement);
    /** Returns whether the event's own effect was left to happen. */
    const send = (type: string, target: Element = button) =>
      target.dispatchEvent(new Event(type, { cancelable: true }));
    const box = () => document.querySelector('.cdk-overlay-pane');
    const pass = (milliseconds: number) => {
      vi.advanceTimersByTime(milliseconds);
      TestBed.tick();
      return box()?.textContent.trim();
    };
    return { post, button, send, box, pass };
  }

  it('opens for a pointer that rests, and stays while it is in the box', async () => {
    const { post, send, box, pass } = await open();
    send('mouseenter');
    expect(pass(499)).toBeUndefined();
    expect(pass(1)).toBe('Mei All');
    post.names.set('Mei, Ana');
    expect(pass(0)).toBe('Mei, Ana All');

    send('mouseleave');
    pass(149);
    send('mouseenter', box()!);
    expect(pass(1000)).toBe('Mei, Ana All');
    send('mouseleave', box()!);
    expect(pass(150)).toBeUndefined();

    send('mouseenter');
    pass(499);
    send('mouseleave');
    expect(pass(1000)).toBeUndefined();
    expect(post.events).toEqual([]);
  });

  it('tells why its content has closed it, and closes when there is nothing to show', async () => {
    const { post, send, pass } = await open();
    send('mouseenter');
    pass(500);
    controlNamed('All').click();
    expect(pass(0)).toBeUndefined();
    expect(post.events).toEqual(['see-more']);

    send('mouseenter');
    pass(500);
    post.names.set('');
    expect(pass(0)).toBeUndefined();
    send('mouseenter');
    expect(pass(500)).toBeUndefined();
  });

  it.each([
    { heldMs: 300, end: 'touchend', events: [], isPressed: true },
    { heldMs: 500, end: 'touchend', events: ['see-more'], isPressed: false },
    { heldMs: 100, end: 'pointercancel', events: [], isPressed: true },
  ])('reports $events for a touch with a $end after $heldMs ms', async ({ heldMs, end, ...expected }) => {
    const { post, send, pass } = await open(true);
    send('mouseenter');
    send('touchstart');
    expect(pass(heldMs)).toBeUndefined();
    const isPressed = send(end);
    pass(1000);
    expect({ events: post.events, isPressed }).toEqual(expected);
  });
});
