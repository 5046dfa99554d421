import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { I18nPipe, OPERATOR_DATA, toSearchable } from '@app/core';
import { OrvelInputComponent } from '@app/ui/components';
import { EmojiFrequentlyService } from '@ctrl/ngx-emoji-mart';
import { CompressedEmojiData, EmojiData, categories, emojis } from '@ctrl/ngx-emoji-mart/ngx-emoji';
import { Subject } from 'rxjs';
import { EmojiGridComponent, PER_LINE, toText } from './emoji-grid.component';

const FREQUENT_LINES = 4;
const MOST_FOUND = 75;

/** Some were replaced by others that look the same. */
const EMOJIS = emojis.filter(({ obsoletedBy }) => !obsoletedBy);

/**
 * Every emoji there is, as the device draws it. The package knows them all. Its own components would bring more of
 * Angular's forms into the login page, and its search would keep a slow phone busy before anybody needs it.
 */
@Component({
  selector: 'orvel-emoji-picker',
  imports: [EmojiGridComponent, I18nPipe, OrvelInputComponent, ReactiveFormsModule],
  templateUrl: './emoji-picker.component.html',
  styleUrls: ['./picker-tab.scss', './emojis.scss', './emoji-picker.component.scss'],
  providers: [EmojiFrequentlyService],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EmojiPickerComponent {
  readonly emojiInput$ = input<Subject<string>>();

  private readonly frequentlyService = inject(EmojiFrequentlyService);

  protected readonly search = new FormControl('', { nonNullable: true });
  private readonly term = toSignal(this.search.valueChanges, { initialValue: '' });
  /** Nothing while nobody searches. */
  protected readonly found = computed(() => findEmojis(toSearchable(this.term())));
  protected readonly categories = this.listCategories();
  protected readonly toText = toText;

  protected choose(emoji: CompressedEmojiData): void {
    this.emojiInput$()?.next(toText(emoji));
    this.frequentlyService.add({ id: emoji.shortName } as EmojiData);
  }

  protected showCategory(list: HTMLElement, position: number): void {
    const category = list.children[position] as HTMLElement;
    list.scrollTop = category.offsetTop;
    category.querySelector('h3')!.focus({ preventScroll: true });
  }

  private listCategories(): { name: string; emojis: CompressedEmojiData[] }[] {
    this.frequentlyService.NAMESPACE = `${OPERATOR_DATA}emoji`; // what somebody likes leaves the device with them
    const frequent = this.frequentlyService.get(PER_LINE, FREQUENT_LINES);
    const byCode = new Map(EMOJIS.map((emoji) => [emoji.unified, emoji]));
    return [
      {
        name: 'Frequently Used',
        emojis: frequent.flatMap((id) => EMOJIS.find(({ shortName }) => shortName === id) ?? []),
      },
      ...categories.map(({ name, emojis: codes }) => ({
        name,
        emojis: (codes as string[]).flatMap((code) => byCode.get(code) ?? []),
      })),
    ];
  }
}

/** Whose name begins with the term comes before what only has to do with it. */
function findEmojis(term: string): CompressedEmojiData[] | null {
  if (!term) return null;
  const [word = '', ...others] = term.split(/\s+/);
  return EMOJIS.map((emoji) => ({ emoji, text: textOf(emoji) }))
    .filter(({ text }) => [word, ...others].every((part) => text.includes(part)))
    .sort((one, other) => one.text.indexOf(word) - other.text.indexOf(word))
    .slice(0, MOST_FOUND)
    .map(({ emoji }) => emoji);
}

const textOf = ({ shortName, shortNames = [], name, keywords = [] }: CompressedEmojiData): string =>
  [shortName, ...shortNames, name, ...keywords].join().toLowerCase();
