/*
 * Checks the buttons of the dialog frame in dialogs opened through OrvelModalService: which ones a
 * type offers and what a click on each reports. The outputs of the frame and the data of
 * afterClosed$ go into one shared array, heard, in the order in which they arrive.
 */
import { ApplicationRef, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { controlNamed, provideTexts, textOf } from '@app/core/testing';
import { MasterModalComponent } from './master-modal.component';
import { ModalPopUpContainerComponent } from './modal-pop-up-container.component';
import { PopUpModalType } from './modal-types';
import { OrvelModalService } from './modal.service';

@Component({
  imports: [ModalPopUpContainerComponent],
  template: `
    <orvel-modal-pop-up-container
      [type]="frameType"
      (acceptEvt)="heard.push('accept')"
      (runSurvey)="heard.push('survey')"
    />
  `,
})
class FramedModalComponent extends ModalPopUpContainerComponent {
  readonly frameType = this.ref.data as PopUpModalType;
  /**
   * Takes the array as it is when the dialog is created, so beforeEach has to have replaced it by
   * then.
   */
  readonly heard = heard;
}

let heard: unknown[];

describe('dialog frames', () => {
  beforeEach(() => {
    heard = [];
    TestBed.configureTestingModule({ providers: [provideTexts()] });
  });

  // Undefined comes from buttons that close without data, null from leaving without an answer.
  // 'Accept' gives 'accept' before true because the frame emits before it closes, and the survey
  // button gives no second entry because its dialog stays open.
  it.each([
    { type: 'info', button: 'Ok', expected: [undefined] },
    { type: 'info', button: 'Close', expected: [null] },
    { type: 'action', button: 'Cancel', expected: [undefined] },
    { type: 'action', button: 'Accept', expected: ['accept', true] },
    { type: 'postRecognitionSurvey', button: 'Skip', expected: [undefined] },
    { type: 'postRecognitionSurvey', button: 'Proceed to survey', expected: ['survey'] },
    { type: 'confirm-delete', button: 'Cancel', expected: [false] },
    { type: 'confirm-delete', button: 'Yes, delete', expected: [true] },
    { type: 'noticeboard-sign-off', button: 'Sign Off', expected: [true] },
    { type: 'appraisal-save', button: 'Leave', expected: [false] },
  ])('answers "$button" of $type with $expected', async ({ type, button, expected }) => {
    // The everyday confirmations are the types with a hyphen: 'confirm-delete' gets the master
    // dialog, 'info' the bare frame.
    const content = type.includes('-') ? MasterModalComponent : FramedModalComponent;
    const ref = TestBed.inject(OrvelModalService).open(content, type);
    ref.afterClosed$.subscribe(({ data }) => heard.push(data));
    await TestBed.inject(ApplicationRef).whenStable();
    controlNamed(button).click();
    expect(heard).toEqual(expected);
  });

  // 'unheard-of' has no entry in the button table, so the close icon is all that remains.
  it.each([
    { type: 'noticeboard-sign-off', buttons: ['Sign Off'] },
    { type: 'noticeboard-sign-off-required', buttons: ['Cancel', 'Sign Off'] },
    { type: 'appraisal-save', buttons: ['Leave', 'Save'] },
    { type: 'confirm-forum-post-delete', buttons: ['Close', 'Cancel', 'Yes, delete'] },
    { type: 'unheard-of', buttons: ['Close'] },
  ])('offers $buttons for $type', async ({ type, buttons }) => {
    TestBed.inject(OrvelModalService).open(MasterModalComponent, type);
    await TestBed.inject(ApplicationRef).whenStable();
    const offered = [...document.querySelectorAll('orvel-master-modal button')];
    expect(offered.map(textOf)).toEqual(buttons);
  });
});
