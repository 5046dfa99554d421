import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { UserInfo } from '@app/core';
import { WholeListComponent } from '../profile-lists/whole-list.component';
import { RecognitionListComponent } from './recognition-list.component';
import { RecognitionListType } from './recognition.models';

/** All recognitions of one employee. */
@Component({
  selector: 'orvel-recognition-mobile-list',
  imports: [RecognitionListComponent, WholeListComponent],
  template: `
    <orvel-whole-list
      title="recognition.title"
      [isAddressed]="!!recognitionId()"
      (onBack)="onBack.emit()"
      (onClose)="onClose.emit()"
    >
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
}
