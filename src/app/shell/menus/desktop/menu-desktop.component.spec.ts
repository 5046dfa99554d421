import { inject, inputBinding, outputBinding, signal } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { map } from 'rxjs';
import { MenuService, NavigationLinks, UnsentTextsService } from '@app/core';
import { controlNamed, operatorProducts, press, provideTexts } from '@app/core/testing';
import { MenuDesktopComponent } from './menu-desktop.component';

const HELP = 'https://help.test/pavo';
const FEATURES = ['zuno', 'goals', 'optionalLearning', 'news'];

describe('MenuDesktopComponent', () => {
  let fixture: ComponentFixture<MenuDesktopComponent>;
  let menu: HTMLElement;
  let logouts: number;
  const userInfo = signal<object | null>(null);

  beforeEach(async () => {
    TestBed.configureTestingModule({
      providers: [provideTexts(), provideRouter([{ path: '**', children: [] }])],
    });
    await RouterTestingHarness.create('/learning/explore');
    const menuService = TestBed.inject(MenuService);
    const settings = FEATURES.map((featureKey) => ({ featureKey, enabled: true }));
    menuService.buildMenu(settings, operatorProducts());
    const options$ = menuService.currentMenuObs.pipe(
      map((items) =>
        items.map((item) => (item.name === 'menu.knowledge-base' ? { ...item, link: HELP } : item)),
      ),
    );
    logouts = 0;
    userInfo.set({ name: 'Ana Lopez' });
    fixture = TestBed.createComponent(MenuDesktopComponent, {
      bindings: [
        inputBinding('options$', () => options$),
        inputBinding('userInfo', userInfo),
        inputBinding('isUserUnknown', () => !userInfo()),
        outputBinding('logoutEvent', () => logouts++),
      ],
    });
    menu = fixture.nativeElement;
    await fixture.whenStable();
  });

  const control = (name: string) => controlNamed(name, menu);
  const unfolded = () =>
    [...menu.querySelectorAll('[aria-expanded=true]')].map((group) => group.getAttribute('aria-label'));

  it('unfolds one group at a time, and none when the pointer has left', async () => {
    await press('Learning');
    expect(unfolded()).toEqual(['Learning']);
    await press('Career');
    expect(unfolded()).toEqual(['Career']);
    expect(control('Goals').getAttribute('href')).toBe(NavigationLinks.Goals.link);
    menu.dispatchEvent(new MouseEvent('mouseleave'));
    menu.dispatchEvent(new MouseEvent('mousemove'));
    await fixture.whenStable();
    expect(unfolded()).toEqual([]);
  });

  it('marks the group of the current page, and the page itself only when it is exactly that', async () => {
    await press('Learning');
    expect(control('Learning').className).toContain('active');
    expect(control('Career').className).not.toContain('active');
    expect(menu.querySelector('[aria-current]')).toBeNull();
    await press('Explore learning');
    expect(unfolded()).toEqual([]);
    await press('Learning');
    expect(menu.querySelector('[aria-current]')?.textContent.trim()).toBe('Explore learning');
  });

  it('marks a page without a group on its items too', async () => {
    await TestBed.inject(Router).navigateByUrl('/news/7/menu?from=search');
    await fixture.whenStable();
    expect(menu.querySelector('[aria-current]')?.getAttribute('aria-label')).toBe('News');
  });

  it('shows the way out below the name, until it closes', async () => {
    await press('Ana Lopez');
    await press('Sign out');
    expect(logouts).toBe(1);
    document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
    await fixture.whenStable();
    menu.dispatchEvent(new MouseEvent('mousemove'));
    await fixture.whenStable();
    expect(unfolded()).toEqual([]);
  });

  it('lets somebody sign out whose record could not be loaded', async () => {
    userInfo.set(null);
    await fixture.whenStable();
    await press('Sign out');
    expect(logouts).toBe(1);
  });

  it('asks before the logo loads the app anew and loses something typed', async () => {
    TestBed.runInInjectionContext(() => inject(UnsentTextsService).watch(() => true));
    const click = new MouseEvent('click', { bubbles: true, cancelable: true });
    menu.querySelector('[href="/"]')!.dispatchEvent(click);
    expect(click.defaultPrevented).toBe(true);
    await vi.waitFor(() => controlNamed('Cancel, keep editing', document.querySelector('[role=dialog]')!));
  });

  it('opens the help pages outside the app', async () => {
    const open = vi.spyOn(window, 'open').mockReturnValue(null);
    await press('Knowledge Base');
    expect(open).toHaveBeenCalledWith(HELP, '_blank');
  });
});
