import { Location } from '@angular/common';
import { Component, inject, signal } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { UnsentTextsService } from '@app/core';
import { controlNamed, provideTexts } from '@app/core/testing';
import { DrawerFormComponent } from './drawer-form.component';
import { DrawerComponent } from './drawer.component';

const hasText = signal(false);

@Component({ selector: 'orvel-wish', template: '' })
class WishComponent {
  constructor() {
    inject(UnsentTextsService).watch(hasText);
  }
}

@Component({
  imports: [DrawerComponent, DrawerFormComponent, WishComponent],
  template: `
    @if (isOpen()) {
      <orvel-drawer title="Wishes" (onClose)="isOpen.set(false)">
        <orvel-drawer-form submitText="common.send"><orvel-wish /></orvel-drawer-form>
      </orvel-drawer>
    }
  `,
})
class WishesComponent {
  protected readonly isOpen = signal(true);

  constructor() {
    inject(UnsentTextsService).watch(() => true); // the page keeps this one
  }
}

const WAYS_OUT = [
  { way: 'its close button', leave: () => controlNamed('Close').click() },
  { way: 'the button of its form', leave: () => controlNamed('Cancel').click() },
  { way: 'a click beside it', leave: () => document.querySelector<HTMLElement>('.overlay')!.click() },
  { way: 'a step back', leave: () => TestBed.inject(Location).back() },
];

describe('DrawerComponent', () => {
  let fixture: ComponentFixture<WishesComponent>;

  const expectDrawer = (isOpen: boolean) =>
    vi.waitFor(async () => {
      await fixture.whenStable();
      expect(!!document.querySelector('orvel-drawer')).toBe(isOpen);
    });
  const answer = async (button: string) => (await vi.waitFor(() => controlNamed(button))).click();

  beforeEach(async () => {
    hasText.set(false);
    TestBed.configureTestingModule({
      providers: [provideRouter([{ path: '**', children: [] }]), provideTexts()],
    });
    const router = TestBed.inject(Router);
    router.initialNavigation();
    for (const page of ['/home', '/plan']) await router.navigateByUrl(page);
    fixture = TestBed.createComponent(WishesComponent);
    await fixture.whenStable();
  });

  afterEach(() => expect(TestBed.inject(Router).url).toBe('/plan'));

  it.each(WAYS_OUT)('closes at once by $way when nothing typed would go with it', async ({ leave }) => {
    leave();
    await expectDrawer(false);
    expect(document.querySelector('orvel-modal')).toBeNull();
  });

  it.each(WAYS_OUT)('asks before $way loses something typed', async ({ leave }) => {
    hasText.set(true);
    leave();
    await answer('Cancel, keep editing');
    await expectDrawer(true);
    leave();
    await answer('Exit');
    await expectDrawer(false);
  });

  it('takes its question along when something else closes it', async () => {
    hasText.set(true);
    controlNamed('Close').click();
    await vi.waitFor(() => controlNamed('Exit'));
    fixture.destroy();
    expect(document.querySelector('orvel-modal')).toBeNull();
  });
});
