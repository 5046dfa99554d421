import { HttpTestingController } from '@angular/common/http/testing';
import { inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { UnsentTextsService, UserInfo, UserService } from '@app/core';
import {
  answer,
  controlNamed,
  press,
  provideServer,
  provideTexts,
  refuse,
  toastTypes,
  useFeatures,
  write,
  writeInto,
} from '@app/core/testing';
import { DrawerComponent } from '@app/ui/components';
import { of } from 'rxjs';
import { recognitionReply, recognitionsReply } from '../../testing';
import { GiveRecognitionFormComponent } from './give-recognition-form.component';

const ANA = { id: 7, name: 'Ana Lopez', initials: 'AL' } as UserInfo;
const REASONS = '/v1/eng/recognition_reasons';
const INTERNAL = '/v1/eng/employees/7/internal_recognitions';
const GIVEN = '/v1/eng/employees/1/recognitions/sent?page=1';
const MESSAGE = 'You kept the whole line calm.';
/** Said the same before. */
const FORMER = recognitionReply({ id: 4, comment: MESSAGE });

describe('GiveRecognitionFormComponent', () => {
  async function open(...features: string[]) {
    const drawer = { provide: DrawerComponent, useValue: null };
    TestBed.configureTestingModule({ providers: [drawer, provideServer(), provideTexts()] });
    useFeatures(...features);
    const updateRemainingRecognitions = vi.fn();
    Object.assign(TestBed.inject(UserService), {
      currentUser$: of({ id: 1, name: 'Mei Tanaka' }),
      updateRemainingRecognitions,
    });
    const close = vi.fn();
    const fixture = TestBed.createComponent(GiveRecognitionFormComponent, {
      bindings: [inputBinding('userInfo', () => ANA), outputBinding('onClose', close)],
    });
    const form: HTMLElement = fixture.nativeElement;
    await fixture.whenStable();
    answer(GIVEN, recognitionsReply([FORMER]));
    const chooseReason = async () => {
      answer(REASONS, [{ id: 2, name: 'Teamwork' }]);
      await fixture.whenStable();
      form.querySelector<HTMLElement>('orvel-slider-card button')!.click();
      await fixture.whenStable();
    };
    const send = () => controlNamed<HTMLButtonElement>('Send', form);
    return { fixture, form, close, chooseReason, send, updateRemainingRecognitions };
  }

  it('keeps what was written when it could not be sent, then says what is left to give', async () => {
    const { fixture, form, close, chooseReason, send, updateRemainingRecognitions } = await open(
      'recognitionHideRelationship',
    );
    expect(form.querySelector('textarea')!.disabled).toBe(true);
    await chooseReason();
    await write('Message', MESSAGE.slice(0, 19));
    expect(send().disabled).toBe(true);
    await write('Message', MESSAGE);
    send().click();
    await fixture.whenStable();
    expect([send().disabled, TestBed.inject(UnsentTextsService).areThere()]).toEqual([true, true]);
    refuse(INTERNAL);
    await fixture.whenStable();
    expect(toastTypes()).toEqual(['error']);
    expect(form.querySelector('textarea')!.value).toBe(MESSAGE);

    send().click();
    const survey = { id: 71, first_block_id: 9, name: 'Thanks' };
    answer(INTERNAL, { id: 5, remaining_recognitions_count: 3, survey });
    await fixture.whenStable();
    expect(close).toHaveBeenCalledOnce();
    expect(updateRemainingRecognitions).toHaveBeenCalledWith(3);
    controlNamed('Proceed to survey').click();
  });

  it('finds a recognition whose answer got lost, and asks anew how many are left', async () => {
    const { fixture, close, chooseReason, send } = await open('engagement', 'recognitionHideRelationship');
    await chooseReason();
    await write('Message', `${MESSAGE}  `); // the service tidies the spaces
    send().click();
    refuse(INTERNAL, 0);
    answer(GIVEN, recognitionsReply([FORMER]));
    await fixture.whenStable();
    expect(close).not.toHaveBeenCalled();

    send().click();
    answer(GIVEN, recognitionsReply([recognitionReply({ comment: MESSAGE }), FORMER]));
    answer('/v1/eng/employees/me?show_chat_token=true', { id: 1 });
    await fixture.whenStable();
    expect(close).toHaveBeenCalledOnce();
    expect(controlNamed('Ok')).toBeTruthy();
  });

  it('asks how the user stands to the colleague', async () => {
    const { chooseReason, send } = await open();
    await chooseReason();
    await write('Message', MESSAGE);
    expect(send().disabled).toBe(true);
    await press('Relationship');
    await press('Superior');
    send().click();
    const { request } = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith(INTERNAL));
    expect(request.body).toEqual({ recognition_reason_id: 2, position: 0, comment: MESSAGE });
  });

  it('offers to try again when there are no reasons to be had', async () => {
    const { fixture, chooseReason } = await open();
    refuse(REASONS);
    await fixture.whenStable();
    await press('Try again');
    await chooseReason();
  });

  it('recognises whoever is in the field: nobody, another one, or a group with a name', async () => {
    const { fixture, form, close, chooseReason, send } = await open('groupRecognition');
    await chooseReason();
    await write('Message', MESSAGE);
    await press('Relationship');
    await press('Superior');
    await press('Remove Ana Lopez');
    expect(send().disabled).toBe(true);

    const add = async (id: number, name: string) => {
      vi.useFakeTimers();
      writeInto(controlNamed('To:'), name);
      vi.advanceTimersByTime(700);
      vi.useRealTimers();
      const employees = [
        { id: 1, full_name: 'Mei Tanaka', name_initials: 'MT' },
        { id, full_name: name, name_initials: 'X' },
      ];
      answer(`/v1/eng/employees/search?q=${name}&page=1&page_size=10`, { employees });
      await fixture.whenStable();
      const options = form.querySelectorAll<HTMLElement>('[role=option]');
      expect(options).toHaveLength(1); // the user isn't among them
      options[0].click();
      await fixture.whenStable();
    };
    await add(8, 'Daniel');
    expect(send().disabled).toBe(true);
    await press('Relationship');
    await press('Below');
    expect(send().disabled).toBe(false);
    await add(9, 'Amara');
    expect(send().disabled).toBe(true);
    await write('Group name', 'Grill');
    send().click();
    const call = TestBed.inject(HttpTestingController).expectOne(({ url }) =>
      url.endsWith('/v1/eng/groupal_recognitions'),
    );
    expect(call.request.body.groupal_recognition).toMatchObject({
      group_name: 'Grill',
      employee_ids: [8, 9],
    });

    call.error(new ProgressEvent('error'));
    const groups = ['Bar', 'Grill'].map((group_name, id) =>
      recognitionReply({ id, group_name, employees_recognized: [], comment: MESSAGE }),
    );
    answer(GIVEN, recognitionsReply(groups));
    await fixture.whenStable();
    expect(close).toHaveBeenCalledOnce();
  });
});
