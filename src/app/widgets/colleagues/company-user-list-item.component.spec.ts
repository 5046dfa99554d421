import { inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { NotificationService, SettingsService } from '@app/core';
import { answer, controlNamed, provideServer, provideTexts, refuse } from '@app/core/testing';
import { SEARCH_SERVICE_TOKEN } from '@app/ui';
import { of } from 'rxjs';
import { CompanyUserListItemComponent } from './company-user-list-item.component';
import { RECOGNITION_SERVICE_TOKEN } from './recognition-entry.token';

const ACTIONS = '/v1/eng/employees/7/actions';
const ANA = { id: 7, name: 'Ana Lopez', initials: 'AL', jobTitle: 'Chef', company: 'Marina', avatarUrl: '' };

describe('CompanyUserListItemComponent', () => {
  async function open({ hasRecognitions = true, isInSearch = false } = {}) {
    const done: string[] = [];
    const note = (name: string) => () => void done.push(name);
    const searchOpen$ = of(isInSearch);
    TestBed.configureTestingModule({
      providers: [
        provideRouter([]),
        provideServer(),
        provideTexts(),
        { provide: SEARCH_SERVICE_TOKEN, useValue: { searchOpen$, closeSearch: note('closes the search') } },
        {
          provide: RECOGNITION_SERVICE_TOKEN,
          useValue: { recognizeUser: ({ companyName }: { companyName: string }) => done.push(companyName) },
        },
      ],
    });
    const settings = [{ featureKey: 'recognitions', enabled: hasRecognitions }];
    TestBed.inject(SettingsService).setSettings(settings, false);
    const fixture = TestBed.createComponent(CompanyUserListItemComponent, {
      bindings: [
        inputBinding('companyUser', () => ANA),
        outputBinding('menuOptionClicked', note('tells its host')),
      ],
    });
    await fixture.whenStable();
    const row: HTMLElement = fixture.nativeElement;
    const openMenu = () => controlNamed('Actions', row).click();
    const options = () =>
      [...document.querySelectorAll('[role=menuitem]')].map((item) => item.textContent.trim());
    return { fixture, row, done, openMenu, options };
  }

  it('leads to a recognition, after a failure too', async () => {
    const { fixture, done, openMenu, options } = await open();
    openMenu();
    refuse(ACTIONS);
    expect(TestBed.inject(NotificationService).notifier.notifications).toMatchObject([{ type: 'error' }]);
    await fixture.whenStable();
    openMenu();
    answer(ACTIONS, { can_recognize: true });
    await fixture.whenStable();
    expect(options()).toEqual(['Recognise']);
    controlNamed('Recognise').click();
    expect(done).toEqual(['tells its host', 'closes the search', 'Marina']);
  });

  it('offers the profile in the search, and no menu where there is nothing to choose', async () => {
    const { fixture, openMenu, options } = await open({ hasRecognitions: false, isInSearch: true });
    openMenu();
    answer(ACTIONS, { can_recognize: true });
    await fixture.whenStable();
    expect(options()).toEqual(['View profile']);
    TestBed.resetTestingModule();
    const { openMenu: openNothing } = await open({ hasRecognitions: false });
    expect(openNothing).toThrow();
  });
});
