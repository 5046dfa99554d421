/*
 * Turns the name of a question into a confirmation dialog. The name arrives as the dialog's data
 * and picks icon, tint, title and message from CONFIRMATIONS, while the buttons for the same name
 * stand in the table of the frame component. Because the class extends that frame, it has the
 * injected ref and the closing methods at hand.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { CaptionPipe, I18nPipe } from '@app/core';
import { OrvelIconComponent } from '../icons/orvel-icon.component';
import { ModalPopUpContainerComponent } from './modal-pop-up-container.component';
import { MasterModalType } from './modal-types';
import { SwitchMultiCasePipe } from './switch-multi-case.pipe';

/**
 * Title and message hold keys such as 'goal.lock.title', not the wording itself.
 */
interface Confirmation {
  icon?: string;
  tint?: 'warning' | 'error';
  title: string;
  message?: string;
}

const SIGN_OFF = { title: 'common.sign-off-required', message: 'common.sign-off-message' };

/**
 * The Record type demands an entry for each MasterModalType, so a new question compiles only once
 * it has a text here and buttons in the frame's table.
 */
const CONFIRMATIONS: Record<MasterModalType, Confirmation> = {
  'noticeboard-sign-off': SIGN_OFF,
  'noticeboard-sign-off-required': SIGN_OFF,
  'workbook-submit': {
    icon: 'question-circle',
    tint: 'warning',
    title: 'dynamic-forms.modal.submit-title',
    message: 'dynamic-forms.modal.message',
  },
  'book-training-session': {
    icon: 'chat',
    title: 'modal.book-training-session.title',
    message: 'modal.book-training-session.body',
  },
  'goal-sign-off': { icon: 'chat', title: 'goal.signoff.title' },
  'goal-item-delete': {
    icon: 'chat',
    tint: 'error',
    title: 'common.modal.title.delete',
    message: 'goal.delete.message',
  },
  'goal-progress-lock': { icon: 'chat', title: 'goal.lock.title', message: 'goal.lock.message' },
  'questions-survey': {
    icon: 'chat',
    title: 'modal.questions-survey.title',
    message: 'modal.questions-survey.body',
  },
  'confirm-delete': {
    icon: 'trash',
    tint: 'warning',
    title: 'common.modal.title.delete',
    message: 'kiv-staff.modal.message.action-irreversible',
  },
  'appraisal-save': {
    icon: 'alert',
    tint: 'warning',
    title: 'appraisals.modal.title',
    message: 'appraisals.modal.message',
  },
  'lose-progress': {
    icon: 'alert',
    tint: 'warning',
    title: 'company.modal.title.lose-progress',
    message: 'company.modal.message.lose-progress',
  },
  'confirm-forum-post-delete': {
    icon: 'trash',
    tint: 'error',
    title: 'feed.post.modal.title.delete',
    message: 'feed.post.modal.text.delete',
  },
};

/** Asks one of the everyday questions. The dialog's data says which; it closes with true when confirmed. */
@Component({
  selector: 'orvel-master-modal',
  imports: [CaptionPipe, I18nPipe, ModalPopUpContainerComponent, OrvelIconComponent, SwitchMultiCasePipe],
  templateUrl: './master-modal.component.html',
  styleUrl: './master-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MasterModalComponent extends ModalPopUpContainerComponent {
  /**
   * The cast checks nothing at run time: data such as 'unheard-of' passes and finds no
   * confirmation. The fields of the base class are set first, so ref is ready here, and modalType
   * has to stay above the fields that read it.
   */
  protected readonly modalType = this.ref.data as MasterModalType;
  /** None for any other data: the frame stays empty then. */
  protected readonly confirmation: Confirmation | undefined = CONFIRMATIONS[this.modalType];
  protected readonly isWorkbook = this.modalType === 'workbook-submit';
  /**
   * The dialogs of these questions show no close icon: 'appraisal-save' offers just Leave and
   * Save, whereas 'confirm-forum-post-delete' has Close as well.
   */
  protected readonly withoutCloseButton: MasterModalType[] = [
    'noticeboard-sign-off',
    'noticeboard-sign-off-required',
    'appraisal-save',
    'lose-progress',
  ];
}
