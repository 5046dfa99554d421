import { ChangeDetectionStrategy, Component, input, output, viewChild } from '@angular/core';
import { UserInfo, onStepBack } from '@app/core';
import { WholeListComponent } from '../profile-lists/whole-list.component';
import { RecognitionListComponent } from './recognition-list.component';
import { RecognitionListType } from './recognition.models';

/** All recognitions of one employee. */
@Component({
  selector: 'orvel-recognition-mobile-list',
  imports: [RecognitionListComponent, WholeListComponent],
  template: `
    <orvel-whole-list title="recognition.title" (onBack)="onBack.emit()" (onClose)="onClose.emit()">
      <orvel-recognition-list
        [userInfo]="userInfo()"
        [recognitionId]="recognitionId()"
        [recognitionType]="recognitionType()"
        [hideRecognitionsHeader]="true"
      />
    </orvel-whole-list>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecognitionMobileListComponent {
  readonly userInfo = input.required<UserInfo>();
  /** The one to open, and the list that it is in. */
  readonly recognitionId = input<number>();
  readonly recognitionType = input<RecognitionListType>();
  readonly onBack = output();
  readonly onClose = output();

  private readonly list = viewChild.required(RecognitionListComponent);

  constructor() {
    // An address that names a recognition has opened the list: there the step back leaves the page.
    onStepBack(
      () => this.onBack.emit(),
      () => !this.recognitionId() && !this.list().selectedRecognition(),
    );
  }
}
