import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { OrvelDatePipe } from '@app/core';
import { BadgeComponent } from '@app/ui/components';
import { FavouriteButtonComponent } from '@app/widgets/components';
import { TileLibraryComponent } from './tile-library.component';

/** A notice as a row. */
@Component({
  selector: 'orvel-tile-library-list',
  imports: [BadgeComponent, FavouriteButtonComponent, OrvelDatePipe],
  template: `
    @let notice = tile();
    <div class="row" role="link" tabindex="0" (click)="goToDetails()" (keydown.enter)="goToDetails()">
      <img alt="" [src]="notice.imageUrl || '/assets/images/shared/tile-library-default.png'" />
      <div class="text">
        <h3 class="one-line" [title]="notice.title">{{ notice.title }}</h3>
        <p>
          @if (notice.dueDate) {
            <span class="date one-line">{{ notice.dueDate | orvelDate }}</span>
          }
          @if (notice.isOverdue && !isCompleted()) {
            <orvel-badge [type]="badge.Overdue" />
          } @else if (notice.status) {
            <orvel-badge
              [type]="badge.Status"
              [text]="notice.status"
              [isCompleted]="isDone()"
              [isIncomplete]="isIncomplete() && !isDone()"
            />
          }
        </p>
      </div>
    </div>
    <orvel-favourite-button
      [isFav]="bookmark.isMarked()"
      [disabled]="bookmark.isChanging()"
      (setFavourite)="bookmark.toggle()"
    />
  `,
  styleUrl: './tile-library-list.component.scss',
  host: { role: 'listitem' }, // they stand in a grid
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileLibraryListComponent extends TileLibraryComponent {
  protected readonly isDone = computed(() => this.isCompleted() || !!this.tile().launched);
}
