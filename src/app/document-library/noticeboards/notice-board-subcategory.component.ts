import { ChangeDetectionStrategy, Component, input, numberAttribute } from '@angular/core';
import { DocumentLibrarySearchKey } from '../frame/document-library.service';
import { decodeTitle } from './decode-title';
import { NoticeGroup } from './notice-group';
import { NoticesPageComponent } from './notices-page.component';

/** The notices of a part of a category. */
@Component({
  selector: 'orvel-notice-board-subcategory',
  imports: [NoticesPageComponent],
  template: '<orvel-notices-page [group]="group" [title]="title()" [notices]="group.found()" />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NoticeBoardSubcategoryComponent {
  readonly id = input.required({ transform: numberAttribute });
  readonly title = input('', { transform: decodeTitle });

  protected readonly group = new NoticeGroup(
    DocumentLibrarySearchKey.SUBCATEGORY,
    this.id,
    ({ subcategoryId }, id) => subcategoryId === id,
  );
}
