import { Binding, Component, inputBinding, outputBinding, signal } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { provideTexts } from '@app/core/testing';
import { AvatarComponent } from './avatar.component';

describe('AvatarComponent', () => {
  beforeEach(() => {
    vi.useFakeTimers({ now: 1000, toFake: ['Date'] });
    TestBed.configureTestingModule({ providers: [provideTexts()] });
  });

  it.each([
    { inputs: {}, shows: 'op' },
    { inputs: { initials: 'lfg' }, shows: 'lf' },
    { inputs: { initials: 'lf', icon: 'user' }, shows: 'user lf' },
    { inputs: { initials: 'lf', thumbnailUrl: '/lucia.png' }, shows: 'lf' },
    { inputs: { mode: 'thumbnail', initials: 'lf' }, shows: 'lf' },
    { inputs: { mode: 'thumbnail', initials: 'lf', icon: 'user' }, shows: 'user' },
    { inputs: { mode: 'thumbnail', icon: 'user', thumbnailUrl: '/lucia.png' }, shows: '/lucia.png?1000' },
    { inputs: { mode: 'thumbnail', thumbnailUrl: '/lucia.png?key=a' }, shows: '/lucia.png?key=a&1000' },
  ])('draws $shows for $inputs', async ({ inputs, shows }) => {
    expect(content(await avatar(inputs))).toBe(shows);
  });

  it('shows the initials when the picture cannot be had', async () => {
    const fixture = await avatar({ mode: 'thumbnail', initials: 'lf', thumbnailUrl: '/gone.png' });
    fixture.nativeElement.querySelector('img').dispatchEvent(new Event('error'));
    await fixture.whenStable();
    expect(content(fixture)).toBe('lf');
  });

  it('requests a picture again when it is drawn again, not when the disc changes', async () => {
    const size = signal('m');
    const picture = { mode: 'thumbnail', thumbnailUrl: '/lucia.png' };
    const fixture = await avatar(picture, [inputBinding('size', size)]);
    vi.setSystemTime(2000);
    size.set('l');
    await fixture.whenStable();
    expect(content(fixture)).toBe('/lucia.png?1000');
    expect(content(await avatar(picture))).toBe('/lucia.png?2000');
  });

  it('requests a face once for all avatars that are drawn in one go', async () => {
    @Component({
      imports: [AvatarComponent],
      template: `
        <orvel-avatar mode="thumbnail" thumbnailUrl="/lucia.png" />
        <orvel-avatar mode="thumbnail" thumbnailUrl="/lucia.png" />
      `,
    })
    class MessagesComponent {}
    let now = 1000;
    vi.spyOn(Date, 'now').mockImplementation(() => now++);
    const fixture = TestBed.createComponent(MessagesComponent);
    await fixture.whenStable();
    const [first, second]: HTMLImageElement[] = [...fixture.nativeElement.querySelectorAll('img')];
    expect(second.src).toBe(first.src);
  });

  it.each([true, false])('reports a click on an employee: %s', async (isEmployee) => {
    const onClickUser = vi.fn();
    const fixture = await avatar({ isEmployee }, [outputBinding('onClickUser', onClickUser)]);
    fixture.nativeElement.querySelector('.orv-avatar').click();
    expect(onClickUser).toHaveBeenCalledTimes(isEmployee ? 1 : 0);
  });
});

async function avatar(inputs: object, bindings: Binding[] = []): Promise<ComponentFixture<AvatarComponent>> {
  const inputBindings = Object.entries(inputs).map(([name, value]) => inputBinding(name, () => value));
  const fixture = TestBed.createComponent(AvatarComponent, { bindings: [...inputBindings, ...bindings] });
  await fixture.whenStable();
  return fixture;
}

/** What the disc holds, from left to right: the address of a picture, the name of a glyph, the initials. */
function content(fixture: ComponentFixture<AvatarComponent>): string {
  const parts: HTMLElement[] = [...fixture.nativeElement.querySelectorAll('img, i, .orv-avatar__initials')];
  return parts
    .map(
      (part) =>
        part.getAttribute('src') ?? (/orvel-icon-(\S+)/.exec(part.className)?.[1] || part.textContent),
    )
    .join(' ');
}
