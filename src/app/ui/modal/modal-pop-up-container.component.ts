/*
 * Frames the content of a dialog and gives it the buttons of its type. The type picks a list from
 * BUTTONS, and a pressed button calls back into the frame, which closes the dialog through the
 * injected ModalRef or emits an output. Whoever opened the dialog therefore reads the answer from
 * afterClosed$: true for accepted, false for refused, undefined for closed without data.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ButtonComponent } from '../buttons/button.component';
import { ButtonStyle } from '../buttons/button.models';
import { OrvelIconButtonComponent } from '../icons/orvel-icon-button.component';
import { ButtonCancelComponent } from './button-cancel.component';
import { ModalRef } from './modal-ref';
import { PopUpModalType } from './modal-types';

interface FrameButton {
  label: string;
  style: ButtonStyle | 'skip';
  /**
   * Gets the frame as an argument because the lists are built once, when the module loads, and
   * shared by all frames.
   */
  press: (frame: ModalPopUpContainerComponent) => void;
}

const accept = (label: string, style: ButtonStyle = 'primary'): FrameButton => ({
  label,
  style,
  press: (frame) => frame.accept(),
});

/**
 * Without data the dialog closes with undefined, which differs from the false of a refusal and
 * from the null of leaving.
 */
const close = (label: string, style: FrameButton['style'], data?: unknown): FrameButton => ({
  label,
  style,
  press: (frame) => frame.close(data),
});

/**
 * A clear no. Callers that test for true treat it like any other way out.
 */
const refuse = (label = 'common.cancel') => close(label, 'cancel', false);

/**
 * The buttons appear in the order of their list. The helpers above run while this table is built,
 * so they have to be defined before it.
 */
const BUTTONS: Record<PopUpModalType, FrameButton[]> = {
  info: [close('common.ok', 'primary')],
  action: [close('common.cancel', 'cancel'), accept('modal.accept')],
  custom: [],
  postRecognitionSurvey: [
    close('recognition.modal.skip-button', 'skip'),
    {
      label: 'recognition.modal.proceed-to-survey',
      style: 'primary',
      // Emits only, so the opener hears no answer until something else closes the dialog.
      press: (frame) => frame.startPostRecognitionSurvey(),
    },
  ],
  validateEvaluation: [close('common.cancel', 'cancel'), accept('evaluation.validate-and-send')],
  'noticeboard-sign-off': [accept('common.sign')],
  'noticeboard-sign-off-required': [refuse(), accept('common.sign')],
  'workbook-submit': [refuse('common.return'), accept('dynamic-forms.modal.submit-button-label', 'warning')],
  'book-training-session': [refuse(), accept('modal.book-training-session.confirm-button')],
  'goal-sign-off': [refuse(), accept('common.modal.confirm')],
  'goal-item-delete': [refuse(), accept('common.delete', 'error')],
  'goal-progress-lock': [refuse(), accept('goal.lock.confirm')],
  'questions-survey': [refuse(), accept('common.submit')],
  'confirm-delete': [refuse(), accept('common.confirm.delete', 'warning')],
  'appraisal-save': [refuse('common.leave'), accept('common.save', 'warning')],
  'lose-progress': [
    close('company.modal.button.keep-editing', 'skip', false),
    accept('common.exit', 'warning'),
  ],
  'confirm-forum-post-delete': [refuse(), accept('common.confirm.delete', 'error')],
};

/** The frame of most dialogs: a close icon, the content and the buttons of its type. */
@Component({
  selector: 'orvel-modal-pop-up-container',
  imports: [ButtonCancelComponent, ButtonComponent, I18nPipe, OrvelIconButtonComponent],
  templateUrl: './modal-pop-up-container.component.html',
  styleUrl: './modal-pop-up-container.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ModalPopUpContainerComponent {
  /**
   * The service provides one ref per dialog, so a frame within the content closes the same dialog
   * as the content itself.
   */
  protected readonly ref = inject(ModalRef);

  readonly type = input<PopUpModalType>('info');
  readonly hideCloseButton = input(false);
  readonly acceptEvt = output();
  readonly runSurvey = output();

  /**
   * The fallback is for data that was cast to a type without being one: such a frame has no
   * buttons instead of failing.
   */
  protected readonly buttons = computed(() => BUTTONS[this.type()] ?? []);

  close(data?: unknown): void {
    this.ref.closeRef(data);
  }

  /**
   * Listeners of acceptEvt run first, while the dialog is still on the page. Then it closes with
   * true.
   */
  accept(): void {
    this.acceptEvt.emit();
    this.close(true);
  }

  /** The dialog stays open: who runs the survey closes it. */
  startPostRecognitionSurvey(): void {
    this.runSurvey.emit();
  }
}
