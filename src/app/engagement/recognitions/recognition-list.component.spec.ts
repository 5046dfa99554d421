import { inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { PushNotificationService, UserInfo, UserService } from '@app/core';
import {
  answer,
  controlNamed,
  provideServer,
  provideTexts,
  refuse,
  textOf,
  writeInto,
} from '@app/core/testing';
import { of } from 'rxjs';
import { recognitionReply, recognitionsReply } from '../testing';
import { RecognitionListComponent } from './recognition-list.component';

const MEI = { id: 7, name: 'Mei Tanaka', initials: 'MT' } as UserInfo;
const pathOf = (list: string, page = 1, userId = 7) =>
  `/v1/eng/employees/${userId}/recognitions/${list}?page=${page}`;

describe('RecognitionListComponent', () => {
  async function open(inputs: Record<string, () => unknown> = {}) {
    TestBed.configureTestingModule({ providers: [provideRouter([]), provideServer(), provideTexts()] });
    Object.assign(TestBed.inject(UserService), { currentUser$: of(MEI) });
    const bindings = Object.entries({ userInfo: () => MEI, ...inputs });
    const fixture = TestBed.createComponent(RecognitionListComponent, {
      bindings: bindings.map(([name, value]) => inputBinding(name, value)),
    });
    await fixture.whenStable();
    const page: HTMLElement = fixture.nativeElement;
    const rows = () => [...page.querySelectorAll('li')].map(textOf);
    return { fixture, page, rows };
  }

  it('opens what a notification is about, on whatever page it is, and closes it for the next one', async () => {
    const { fixture, page } = await open({ recognitionId: () => 9, recognitionType: () => 'Given' });
    answer(pathOf('sent'), recognitionsReply([recognitionReply()], { next_page: 2 }));
    await fixture.whenStable();
    answer(pathOf('sent', 2), recognitionsReply([recognitionReply({ id: 9, comment: 'The last candle' })]));
    await fixture.whenStable();
    expect(page.querySelector('orvel-drawer')?.textContent).toContain('The last candle');
    controlNamed('Close', page).click();
    await fixture.whenStable();
    expect(page.querySelector('orvel-drawer')).toBeNull();
    controlNamed('Received', page).click();
    await fixture.whenStable();
    answer(pathOf('received'), recognitionsReply([recognitionReply({ id: 9, comment: 'Another one' })]));
    await fixture.whenStable();
    TestBed.inject(PushNotificationService).closeDrawers();
    await TestBed.inject(Router).navigateByUrl('/');
    await fixture.whenStable();
    answer(pathOf('sent'), recognitionsReply([recognitionReply({ id: 9, comment: 'The last candle' })]));
    await fixture.whenStable();
    expect(page.querySelector('orvel-drawer')?.textContent).toContain('The last candle');
  });

  it('shows in its row that a recognition has been answered, though the drawer has closed meanwhile', async () => {
    const { fixture, page, rows } = await open();
    const recognition = recognitionReply({ group_name: 'Bar', employees_recognized: [], can_reply: true });
    answer(pathOf('received'), recognitionsReply([recognition]));
    await fixture.whenStable();
    expect(rows()[0]).toContain('Reply');
    page.querySelector<HTMLElement>('li .open')!.click();
    await fixture.whenStable();
    answer('/v1/eng/groupal_recognitions/5', recognition);
    await fixture.whenStable();
    const drawer = page.querySelector('orvel-drawer')!;
    writeInto(drawer.querySelector('input')!, 'Cheers');
    controlNamed('Send', drawer).click();
    controlNamed('Close', drawer).click();
    await fixture.whenStable();
    answer('/v1/eng/groupal_recognitions/5', recognition);
    answer('/v1/eng/groupal_recognitions/5/response', null);
    await fixture.whenStable();
    expect(rows()[0]).toContain('Replied');
  });

  it('shows an answer that could not be sent only where it can be sent again', async () => {
    const { fixture, page } = await open();
    const openFirst = async (list: string) => {
      answer(pathOf(list), recognitionsReply([recognitionReply()]));
      await fixture.whenStable();
      page.querySelector<HTMLElement>('li .open')!.click();
      await fixture.whenStable();
      return page.querySelector('orvel-drawer')!;
    };
    const drawer = await openFirst('received');
    writeInto(drawer.querySelector('input')!, 'Cheers');
    controlNamed('Send', drawer).click();
    answer(pathOf('received'), recognitionsReply([recognitionReply()]));
    refuse('/v1/eng/internal_recognitions/5/response');
    controlNamed('Given', page).click();
    await fixture.whenStable();
    expect((await openFirst('sent')).textContent).not.toContain('Cheers');
  });

  it('begins anew for another list or colleague, and shows no more than it may', async () => {
    const userInfo = signal(MEI);
    const { fixture, page, rows } = await open({ userInfo, recognitionLimit: () => 2 });
    const recognitions = [1, 2, 3].map((id) => recognitionReply({ id }));
    answer(pathOf('received'), recognitionsReply(recognitions, { next_page: 2 }));
    await fixture.whenStable();
    expect(rows()).toHaveLength(2);
    expect(controlNamed('See all', page)).toBeTruthy();
    controlNamed('Given', page).click();
    await fixture.whenStable();
    answer(pathOf('sent'), recognitionsReply([recognitionReply()]));
    await fixture.whenStable();
    expect(rows()).toEqual([expect.stringContaining('Mei Tanaka')]);
    userInfo.set({ ...MEI, id: 8 });
    await fixture.whenStable();
    expect(rows()).toEqual([]);
    answer(pathOf('sent', 1, 8), recognitionsReply([]));
    await fixture.whenStable();
    expect(page.textContent).toContain('No recognitions yet!');
  });
});
