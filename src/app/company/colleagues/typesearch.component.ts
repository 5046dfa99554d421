/*
 * Shows a select and a text field, and reports to the parent through `onSelect` and `onSearch`.
 * Both fields are form controls whose changes are subscribed to in the constructor, before
 * `ngOnInit` fills in the starting values from the inputs. A choice is reported at once, a text
 * only after a pause in typing. Choosing something else can also empty the text, which then counts
 * as a search of its own.
 */
import { ChangeDetectionStrategy, Component, OnInit, input, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { I18nPipe, MIN_SEARCH_LENGTH } from '@app/core';
import {
  CustomSelectComponent,
  CustomSelectOptionComponent,
  OrvelIconComponent,
  OrvelInputComponent,
} from '@app/ui/components';
import { debounce, distinctUntilChanged, filter, skip, timer } from 'rxjs';

/** A search field, and in front of it what to search for. */
@Component({
  selector: 'orvel-typesearch',
  imports: [
    CustomSelectComponent,
    CustomSelectOptionComponent,
    I18nPipe,
    OrvelIconComponent,
    OrvelInputComponent,
    ReactiveFormsModule,
  ],
  template: `
    <orvel-icon icon="search" />
    <orvel-custom-select placeholder="common.type" [formControl]="selection">
      @for (option of options(); track option.id) {
        <orvel-custom-select-option [key]="option.id" [value]="option.label" />
      }
    </orvel-custom-select>
    <orvel-input
      type="search"
      [isBordered]="false"
      [placeholder]="placeholder() ?? ('common.search' | i18n)"
      [formControl]="search"
    />
  `,
  styleUrl: './typesearch.component.scss',
  host: { role: 'search', '[style.--orvel-typesearch-select-width]': 'inputWidth()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TypesearchComponent<Id> implements OnInit {
  readonly options = input<{ id: Id; label: string }[]>([]);
  /** Without it the first one. */
  readonly initialOption = input<Id>();
  readonly initialText = input('');
  /** The room for what to search for. */
  readonly inputWidth = input('auto');
  readonly searchDebounceTimeMS = input(700);
  readonly placeholder = input<string>();
  readonly clearSearchOnChangeSelector = input(true);
  readonly onSearch = output<string>();
  readonly onSelect = output<Id>();

  protected readonly search = new FormControl('', { nonNullable: true });
  protected readonly selection = new FormControl<Id | null>(null);

  constructor() {
    // Short texts are dropped before the debounce, so they neither start a wait nor restart a
    // running one. The current value of the field is emitted instead of the text that started the
    // wait, so a short text can still go out. Equal texts in a row aren't dropped.
    this.search.valueChanges
      .pipe(
        filter((text) => !text || text.length >= MIN_SEARCH_LENGTH),
        debounce(() => timer(this.searchDebounceTimeMS())),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.onSearch.emit(this.search.value));
    // The first value is the one that `ngOnInit` sets, not a choice of the user, so it is skipped.
    // Repeats are dropped before that and don't use up the skip.
    this.selection.valueChanges
      .pipe(distinctUntilChanged(), skip(1), takeUntilDestroyed())
      .subscribe((id) => {
        this.onSelect.emit(id!);
        // Emptying the field sets off `valueChanges`, so an `onSearch` with '' follows `onSelect`
        // after the debounce time.
        if (this.search.value && this.clearSearchOnChangeSelector()) this.search.setValue('');
      });
  }

  ngOnInit(): void {
    // Inputs have no values yet in the constructor, so they are read here. This one must emit, as
    // the `skip(1)` above counts on it; otherwise the user's first choice would be lost.
    this.selection.setValue(this.initialOption() ?? this.options()[0]?.id ?? null);
    // Emits nothing, so a text brought along doesn't start a search by itself.
    this.search.setValue(this.initialText(), { emitEvent: false });
  }
}
