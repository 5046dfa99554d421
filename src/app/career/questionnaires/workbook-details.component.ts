import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AutoSaveService } from './auto-save.service';
import { QuestionnaireModel } from './questionnaire-model';
import { QuestionnairePage } from './questionnaire-page';
import { QuestionnaireComponent } from './questionnaire.component';
import { WorkbooksPreviewService } from './workbooks-preview.service';
import { WorkbooksService } from './workbooks.service';

/** Saved while it is answered. */
@Component({
  selector: 'orvel-workbook-details',
  imports: [QuestionnaireComponent],
  template: `
    <orvel-questionnaire
      title="menu.career.workbooks"
      acceptedExtensions="pdf, csv, xls, xlsx, doc, docx, rtf, png, jpg, jpeg, ppt, pptx"
      [id]="id()"
      [model]="questionnaireModel"
      [isPreview]="isPreview"
      [maxKBFileSize]="10000"
      [hideCategoryStatus]="false"
    />
  `,
  providers: [AutoSaveService],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class WorkbookDetailsComponent extends QuestionnairePage {
  private readonly workbooks = inject(WorkbooksService);
  private readonly previews = inject(WorkbooksPreviewService);

  protected readonly questionnaireModel: QuestionnaireModel = {
    getQuestionnaire: (id) =>
      this.isPreview ? this.previews.getWorkbooksPreview(id) : this.workbooks.getWorkbook(id),
    postFileAnswer: (...answer) => this.workbooks.postFileAnswer(...answer),
    putFileAnswer: (...answer) => this.workbooks.putFileAnswer(...answer),
    deleteFile: (...answer) => this.workbooks.deleteFile(...answer),
    patchQuestionnaire: (...changes) => this.workbooks.patchWorkbook(...changes),
  };
}
