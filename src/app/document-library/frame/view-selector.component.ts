import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import { DocumentLibraryService, TileViewType } from './document-library.service';

/** Switches all lists of the library between cards and rows. */
@Component({
  selector: 'orvel-view-selector',
  imports: [I18nPipe, OrvelIconComponent],
  template: `
    @for (view of views; track view.type) {
      <button
        type="button"
        class="hit-area"
        [attr.aria-label]="view.label | i18n"
        [attr.aria-pressed]="libraryService.tileViewType() === view.type"
        (click)="libraryService.setViewType(view.type)"
      >
        <orvel-icon [icon]="view.icon" />
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex: none;
      gap: 4px;
      padding: 4px;
      border-radius: var(--orvel-radius-round);
      background: var(--orvel-surface-color);
      box-shadow: var(--orvel-shadow-1);
    }

    button {
      --orvel-icon-font-size: 2rem;

      display: grid;
      place-items: center;
      width: 3.6rem;
      height: 3.6rem;
      border-radius: 50%;
      color: var(--orvel-color-base-300);

      &:hover {
        background: var(--orvel-color-base-50);
      }

      &[aria-pressed='true'] {
        background: var(--orvel-color-brand);
        color: var(--orvel-color-brand-contrast);
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ViewSelectorComponent {
  protected readonly libraryService = inject(DocumentLibraryService);
  protected readonly views = [
    { type: TileViewType.Card, icon: 'card-view', label: 'document-library.view.cards' },
    { type: TileViewType.List, icon: 'list-view', label: 'document-library.view.list' },
  ];
}
