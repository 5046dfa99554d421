import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { I18nPipe } from '@app/core';
import { Bookmark } from '@app/learning';
import { OrvelIconComponent } from '@app/ui/components';
import { FavouriteButtonComponent } from '@app/widgets/components';
import { CareerTreeItem } from './career-map.models';

/** A job role in its place on a career map. */
@Component({
  selector: 'orvel-job-role-tile',
  imports: [FavouriteButtonComponent, I18nPipe, OrvelIconComponent],
  template: `
    @let role = tileData();
    <img alt="" width="100" height="78" loading="lazy" [src]="role.imageUrl" />
    <div class="text">
      <h3>
        <button type="button" role="link" (click)="clickItem.emit()">
          <span class="two-lines" [title]="role.label">{{ role.label }}</span>
        </button>
      </h3>
      @if (role.hasVacancy) {
        <p>{{ 'job-role.vacancy-available' | i18n }}</p>
      }
    </div>
    <orvel-icon icon="chevron-right" />
    <orvel-favourite-button
      [isFav]="bookmark.isMarked()"
      [disabled]="bookmark.isChanging()"
      (setFavourite)="bookmark.toggle()"
    />
  `,
  styleUrl: './job-role-tile.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class JobRoleTileComponent {
  readonly tileData = input.required<CareerTreeItem>();
  readonly clickItem = output();

  protected readonly bookmark = new Bookmark(
    computed(() => ({ id: this.tileData().id, isFavourite: this.tileData().favourite })),
    () => 'job_role',
  );
}
