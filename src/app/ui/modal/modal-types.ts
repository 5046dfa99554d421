/** The everyday confirmations: given to `MasterModalComponent` as the dialog's data. */
export type MasterModalType =
  | 'noticeboard-sign-off'
  | 'noticeboard-sign-off-required'
  | 'workbook-submit'
  | 'book-training-session'
  | 'goal-sign-off'
  | 'goal-item-delete'
  | 'goal-progress-lock'
  | 'questions-survey'
  | 'confirm-delete'
  | 'appraisal-save'
  | 'lose-progress'
  | 'confirm-forum-post-delete';

/** What chooses the buttons of the dialog frame. */
export type PopUpModalType =
  'info' | 'action' | 'custom' | 'postRecognitionSurvey' | 'validateEvaluation' | MasterModalType;
