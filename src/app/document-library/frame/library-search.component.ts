import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { OrvelInputComponent } from '@app/ui/components';
import { ResultCountComponent } from '@app/widgets/components';
import { DocumentLibraryService } from './document-library.service';

/** The search field of a page, for notices unless the page says otherwise. What the page puts inside stands beside it. */
@Component({
  selector: 'orvel-library-search',
  imports: [OrvelInputComponent, ReactiveFormsModule, ResultCountComponent],
  template: `
    <orvel-input
      type="search"
      icon="search"
      [formControl]="search()"
      [isBordered]="false"
      [placeholder]="placeholder()"
    />
    <orvel-result-count [of]="foundCount()" />
    <ng-content />
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap; /* for large letters */
      align-items: center;
      gap: 16px;
      margin-bottom: 24px;
    }

    orvel-input {
      flex: 1 1 16rem;
      max-width: 554px; /* two cards wide */
      border-radius: var(--orvel-radius-control);
      box-shadow: var(--orvel-shadow-1);
    }

    @media (width < 992px) {
      :host {
        gap: 12px;
        margin-bottom: 16px;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LibrarySearchComponent {
  readonly search = input.required<FormControl<string>>();
  /** How many items there are to see, while the user searches. */
  readonly foundCount = input.required<number | undefined>();
  readonly placeholder = input(inject(DocumentLibraryService).getSearcherPlaceholder());
}
