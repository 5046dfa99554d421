import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AppraisalPreviewService } from './appraisal-preview.service';
import { AppraisalsService } from './appraisals.service';
import { QuestionnaireModel } from './questionnaire-model';
import { QuestionnairePage } from './questionnaire-page';
import { QuestionnaireComponent } from './questionnaire.component';

@Component({
  selector: 'orvel-appraisal-details',
  imports: [QuestionnaireComponent],
  template: `
    <orvel-questionnaire
      title="menu.career.appraisals"
      acceptedExtensions="pdf, csv, xls, xlsx, doc, docx, rtf, png, jpg, jpeg"
      [id]="id()"
      [model]="questionnaireModel"
      [isPreview]="isPreview"
      [maxKBFileSize]="10000"
    />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppraisalDetailsComponent extends QuestionnairePage {
  private readonly appraisals = inject(AppraisalsService);
  private readonly previews = inject(AppraisalPreviewService);

  protected readonly questionnaireModel: QuestionnaireModel = {
    getQuestionnaire: (id) =>
      this.isPreview ? this.previews.getAppraisalPreview(id) : this.appraisals.getAppraisal(id),
    postFileAnswer: (...answer) => this.appraisals.postFileAnswer(...answer),
    putFileAnswer: (...answer) => this.appraisals.putFileAnswer(...answer),
    deleteFile: (...answer) => this.appraisals.deleteFile(...answer),
    patchQuestionnaire: (...changes) => this.appraisals.patchAppraisal(...changes),
  };
}
