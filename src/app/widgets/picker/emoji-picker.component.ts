import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { I18nPipe, OPERATOR_DATA, painted } from '@app/core';
import { OrvelInputComponent, OrvelSpinnerComponent } from '@app/ui/components';
import { EmojiFrequentlyService, EmojiSearch } from '@ctrl/ngx-emoji-mart';
import { EmojiData, EmojiService, categories } from '@ctrl/ngx-emoji-mart/ngx-emoji';
import { Subject } from 'rxjs';

const PER_LINE = 9;
const FREQUENT_LINES = 4;

interface EmojiCategory {
  name: string;
  emojis: EmojiData[];
  lines: number;
}

/**
 * Every emoji there is, as the device draws it. The package knows them all, and finds them by their English names.
 * Its own components would bring more of Angular's forms into the login page.
 */
@Component({
  selector: 'orvel-emoji-picker',
  imports: [I18nPipe, NgTemplateOutlet, OrvelInputComponent, OrvelSpinnerComponent, ReactiveFormsModule],
  templateUrl: './emoji-picker.component.html',
  styleUrls: ['./picker-tab.scss', './emoji-picker.component.scss'],
  providers: [EmojiFrequentlyService],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EmojiPickerComponent {
  readonly emojiInput$ = input<Subject<string>>();

  private readonly emojiSearch = inject(EmojiSearch);
  private readonly emojiService = inject(EmojiService);
  private readonly frequentlyService = inject(EmojiFrequentlyService);

  protected readonly search = new FormControl('', { nonNullable: true });
  private readonly term = toSignal(this.search.valueChanges, { initialValue: '' });
  /** Nothing while nobody searches. */
  protected readonly found = computed(() => this.emojiSearch.search(this.term().trim())?.filter(isCurrent));
  /** One after the other, once the panel round them has been painted: a slow phone draws them for a while. */
  protected readonly categories = signal<EmojiCategory[]>([]);

  constructor() {
    this.frequentlyService.NAMESPACE = `${OPERATOR_DATA}emoji`; // what somebody likes leaves the device with them
    void this.draw();
  }

  protected emojiSelected(emoji: EmojiData): void {
    this.emojiInput$()?.next(emoji.native!);
    this.frequentlyService.add(emoji);
  }

  protected showCategory(list: HTMLElement, position: number): void {
    const category = list.children[position] as HTMLElement;
    list.scrollTop = category.offsetTop;
    category.querySelector('button')!.focus({ preventScroll: true });
  }

  private async draw(): Promise<void> {
    await painted();
    for (const category of this.listCategories()) {
      this.categories.update((categories) => [...categories, category]);
      await painted();
    }
  }

  private listCategories(): EmojiCategory[] {
    const frequent = this.frequentlyService.get(PER_LINE, FREQUENT_LINES);
    return [{ name: 'Frequently Used', emojis: frequent }, ...categories].map((category) => {
      const emojis = (category.emojis as string[])
        .map((id) => this.emojiService.getData(id))
        .filter((emoji) => !!emoji)
        .filter(isCurrent);
      return { name: category.name, emojis, lines: Math.ceil(emojis.length / PER_LINE) };
    });
  }
}

/** Some were replaced by others that look the same. */
const isCurrent = ({ obsoletedBy }: EmojiData): boolean => !obsoletedBy;
