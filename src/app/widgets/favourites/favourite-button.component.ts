import { ChangeDetectionStrategy, Component, input, linkedSignal, output } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';

/**
 * The bookmark of an item. It turns at once; the host stores it, disables the button meanwhile, and then the button
 * shows what the host says.
 */
@Component({
  selector: 'orvel-favourite-button',
  imports: [I18nPipe, OrvelIconComponent],
  template: `
    <button
      type="button"
      class="hit-area"
      title="fav"
      [attr.aria-label]="'common.favourites.label' | i18n"
      [attr.aria-pressed]="isMarked()"
      [attr.aria-disabled]="disabled()"
      (click)="setFavorite($event)"
    >
      <orvel-icon type="filled" [icon]="isMarked() ? 'bookmark-fill' : 'bookmark'" />
    </button>
  `,
  styleUrl: './favourite-button.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FavouriteButtonComponent {
  readonly isFav = input<boolean | null>();
  readonly disabled = input(false);
  readonly setFavourite = output<boolean>();

  protected readonly isMarked = linkedSignal<{ isFav: boolean; isDisabled: boolean }, boolean>({
    source: () => ({ isFav: !!this.isFav(), isDisabled: this.disabled() }),
    computation: ({ isFav, isDisabled }, previous) =>
      previous && isDisabled && isFav === previous.source.isFav ? previous.value : isFav,
  });

  protected setFavorite(click: Event): void {
    if (this.disabled()) {
      click.stopPropagation(); // a second tap is not meant for what lies under the button
      return;
    }
    this.isMarked.update((isMarked) => !isMarked);
    this.setFavourite.emit(this.isMarked());
  }
}
