import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { DocumentLibraryService } from '../frame/document-library.service';
import { NoticeboardCategory } from './noticeboard.models';

/** A category: its picture behind a dark layer, or the brand colour, and what there is to do in it. */
@Component({
  selector: 'orvel-category-tile',
  template: `
    <div
      class="tile"
      role="link"
      tabindex="0"
      [class.tile--picture]="picture()"
      [style.background-image]="picture()"
      (click)="openCategory.emit()"
      (keydown.enter)="openCategory.emit()"
    >
      <h3 class="two-lines">{{ category().title }}</h3>
      @for (line of subtitle(); track line) {
        <p>{{ line }}</p>
      }
    </div>
  `,
  styleUrl: './category-tile.component.scss',
  host: { role: 'listitem' }, // they stand in a grid
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CategoryTileComponent {
  private readonly libraryService = inject(DocumentLibraryService);

  readonly category = input.required<NoticeboardCategory>();
  readonly openCategory = output();

  protected readonly picture = computed(() => this.libraryService.getCategoryBackground(this.category()));
  protected readonly subtitle = computed(() => this.libraryService.getCategorySubtitle(this.category()));
}
