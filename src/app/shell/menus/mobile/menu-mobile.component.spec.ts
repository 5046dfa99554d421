import { provideHttpClient } from '@angular/common/http';
import { inputBinding, outputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { KIV_STAFF_SERVICE_TOKEN, MenuService, Operator } from '@app/core';
import { controlNamed, operatorProducts, press, provideTexts } from '@app/core/testing';
import { MenuMobileComponent } from './menu-mobile.component';

const operators = ['Alameda', 'Brasa'].map((title, id) => ({ id, title, default: !id }) as Operator);

describe('MenuMobileComponent', () => {
  async function openMore() {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideRouter([{ path: '**', children: [] }]),
        provideTexts(),
        { provide: KIV_STAFF_SERVICE_TOKEN, useValue: {} },
      ],
    });
    const menuService = TestBed.inject(MenuService);
    const settings = ['zuno', 'goals'].map((featureKey) => ({ featureKey, enabled: true }));
    menuService.buildMobileMenu(settings, operatorProducts());
    menuService.buildMoreMenu(settings, operatorProducts());
    const ownOperators = signal(operators);
    const logouts: string[] = [];
    const fixture = TestBed.createComponent(MenuMobileComponent, {
      bindings: [
        inputBinding('options$', () => menuService.currentMobileMenuObs),
        inputBinding('operators', ownOperators),
        outputBinding('logoutEvent', () => logouts.push('once')),
      ],
    });
    const bar: HTMLElement = fixture.nativeElement;
    const panel = () => bar.querySelector<HTMLElement>('orvel-menu-more');
    await fixture.whenStable();
    await press('More');
    return {
      bar,
      fixture,
      logouts,
      ownOperators,
      panel,
      unfolded: () =>
        [...bar.querySelectorAll('li [aria-expanded=true]')].map((group) => group.getAttribute('aria-label')),
    };
  }

  it('unfolds one section at a time and closes once a page is chosen', async () => {
    const { panel, unfolded } = await openMore();
    await press('More');
    const more = panel()!;
    await press('Learning', more);
    await press('Career', more);
    expect(unfolded()).toEqual(['Career']);

    await press('Home', more); // the page lies below, the panel stays
    expect(unfolded()).toEqual(['Home']);
    expect(TestBed.inject(Router).url).toBe('/home');
    await press('Career', more);
    await press('Goals', more);
    expect(panel()).toBeNull();
    expect(TestBed.inject(Router).url).toBe('/career/goals');
  });

  it('marks the entry of a page that is on its way', async () => {
    const { bar } = await openMore();
    const home = controlNamed('Home', bar.querySelector('nav')!);
    home.click();
    TestBed.tick();
    expect(TestBed.inject(Router).url).toBe('/');
    expect(home.getAttribute('aria-current')).toBe('page');
  });

  it('offers another operator only to those who have one, and everybody the way out', async () => {
    const { fixture, logouts, ownOperators, panel } = await openMore();
    expect(panel()!.querySelector('[aria-haspopup]')?.textContent).toContain('Alameda');
    ownOperators.set(operators.slice(0, 1));
    await fixture.whenStable();
    expect(panel()!.querySelector('[aria-haspopup]')).toBeNull();
    await press('Log out');
    expect(logouts).toHaveLength(1);
  });
});
