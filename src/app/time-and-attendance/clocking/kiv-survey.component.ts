import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterNextRender,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { I18nPipe, UnsentTextsService } from '@app/core';
import { SurveyAnswer, SurveyBlock, SurveyBlockValidity } from '@app/surveys';
import { SurveyBlockComponent } from '@app/surveys/components';
import { PageTitleService } from '@app/ui';
import { DrawerFormComponent } from '@app/ui/components';

/** What a unit asks whoever comes or goes. */
@Component({
  selector: 'orvel-kiv-survey',
  imports: [DrawerFormComponent, I18nPipe, SurveyBlockComponent],
  template: `
    <orvel-drawer-form
      submitText="common.send"
      [isInvalid]="!surveyValid()"
      [isSaving]="isSending()"
      (onSubmit)="save()"
    >
      <orvel-survey-block
        role="region"
        tabindex="-1"
        [attr.aria-label]="'tile.survey' | i18n"
        [surveyBlock]="survey()"
        [noAnswerFace]="true"
        (onValid)="handleValid($event)"
      />
    </orvel-drawer-form>
  `,
  styles: `
    :host {
      display: block;
      height: 100%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KivSurveyComponent {
  readonly survey = input.required<SurveyBlock>();
  readonly isSending = input(false);
  readonly onSave = output<SurveyAnswer[]>();

  protected readonly surveyValid = signal(false);
  private readonly questions = viewChild.required(SurveyBlockComponent);
  private answers: SurveyAnswer[] = [];

  private readonly form = viewChild.required(SurveyBlockComponent, { read: ElementRef<HTMLElement> });

  constructor() {
    const pageTitle = inject(PageTitleService);
    // The button that led here has gone with the workstations.
    afterNextRender(() => void pageTitle.takeFocus(() => this.form().nativeElement));
    inject(UnsentTextsService).watch(() => this.questions().hasChanged && !this.isSending());
  }

  protected handleValid({ valid, blockAnswers }: SurveyBlockValidity): void {
    this.surveyValid.set(valid);
    this.answers = blockAnswers?.push_answers ?? [];
  }

  protected save(): void {
    if (this.surveyValid()) this.onSave.emit(this.answers);
  }
}
