import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  OnInit,
  TemplateRef,
  computed,
  contentChild,
  forwardRef,
  input,
  output,
  signal,
  viewChild,
  viewChildren,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { Subject, debounce, filter, timer } from 'rxjs';
import { I18nPipe, MIN_SEARCH_LENGTH } from '@app/core';
import { OrvelIconComponent, PillComponent } from '@app/ui/components';
import { DropdownMenuItemComponent } from './dropdown-menu-item.component';
import { MultiselectOption } from './multiselect-option';

let multiselectCount = 0;

/** Picks several items out of what the host screen has found for the typed text. */
@Component({
  selector: 'orvel-multiselect',
  imports: [DropdownMenuItemComponent, I18nPipe, NgTemplateOutlet, OrvelIconComponent, PillComponent],
  templateUrl: './multiselect.component.html',
  styleUrl: './multiselect.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '(keydown.arrowdown)': 'moveFocus($event, 1)', '(keydown.arrowup)': 'moveFocus($event, -1)' },
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => MultiselectComponent), multi: true },
  ],
})
export class MultiselectComponent<Option extends MultiselectOption> implements ControlValueAccessor, OnInit {
  readonly label = input('');
  readonly placeholder = input('Type to search...');
  readonly options = input<Option[]>();
  readonly maxItems = input<number>();
  readonly minItems = input<number>();
  readonly initialSelected = input<Option[]>();
  readonly autofocus = input(false);
  /** Not where it is one thing among others: a phone's keyboard would cover them. */
  readonly takesFocus = input(true);
  readonly clearAfterSelect = input(false);
  readonly searchDebounceTimeMS = input(700);
  readonly icon = input<string>();
  readonly onSearch = output<string>();
  readonly onSelect = output<Option[]>();

  protected readonly optionTemplate = contentChild<TemplateRef<{ $implicit: Option }>>('optionTemplate');
  protected readonly pillTemplate = contentChild<TemplateRef<{ $implicit: Option }>>('pillTemplate');
  protected readonly id = `orvel-multiselect-${multiselectCount++}`;

  readonly search = signal('');
  protected readonly selected = signal<Option[]>([]);
  protected readonly disabled = signal(false);
  protected readonly availableItems = computed(() =>
    (this.options() ?? []).filter(({ key }) => !this.isSelected(key)),
  );
  protected readonly showsOptions = computed(() => !this.disabled() && this.availableItems().length > 0);
  protected readonly maxItemsReached = computed(
    () => this.selected().length >= (this.maxItems() ?? Infinity),
  );
  protected readonly lacksItems = computed(() => this.selected().length < (this.minItems() ?? 0));

  private readonly typedSearch = new Subject<string>();
  private readonly selectionRow = viewChild.required<ElementRef<HTMLElement>>('selectionRow');
  private readonly focusStops = viewChildren<ElementRef<HTMLElement>>('focusStop');
  private reportChange: (keys: string[]) => void = () => undefined;

  constructor() {
    this.typedSearch
      .pipe(
        debounce(() => timer(this.searchDebounceTimeMS())),
        // A text that was emptied since, by a choice or a tap elsewhere, is no longer searched for.
        filter((text) => text === this.search() && (!text || text.length >= MIN_SEARCH_LENGTH)),
        takeUntilDestroyed(),
      )
      .subscribe((text) => this.onSearch.emit(text));
  }

  ngOnInit(): void {
    const initial = this.initialSelected();
    if (initial) this.selected.set([...initial]);
    if (this.takesFocus()) this.setFocus(this.autofocus() ? 0 : undefined);
  }

  protected typeSearch(text: string): void {
    this.search.set(text);
    this.typedSearch.next(text);
  }

  protected selectItem(option: Option): void {
    if (this.maxItemsReached() || this.isSelected(option.key)) return;
    this.changeSelection([...this.selected(), option]);
    if (this.clearAfterSelect()) this.search.set('');
  }

  protected unselectItem({ key }: Option): void {
    this.changeSelection(this.selected().filter((option) => option.key !== key));
  }

  clearSelection(): void {
    this.selected.set([]);
    this.setFocus();
  }

  /**
   * Focuses the field or, while it takes no more, the last chosen item. By then the pressed button has gone and a
   * drawer around the field may still be sliding in: scrolling to the field would throw it off its way.
   */
  setFocus(delayMs = 100): void {
    setTimeout(() => {
      const controls = this.selectionRow().nativeElement.querySelectorAll<HTMLElement>(':enabled');
      [...controls].at(-1)?.focus({ preventScroll: true });
    }, delayMs);
  }

  /** The arrow keys go from the field into the list and back, beside the tab key. */
  protected moveFocus(event: Event, step: number): void {
    const stops = this.focusStops().map(({ nativeElement }) => nativeElement);
    stops[stops.indexOf(event.target as HTMLElement) + step]?.focus();
    event.preventDefault();
  }

  writeValue(keys: (string | number)[] | null): void {
    const known = [...this.selected(), ...(this.initialSelected() ?? [])];
    const written = (keys ?? []).map((key) => known.find((option) => option.key === `${key}`));
    this.selected.set([...new Set(written)].filter((option) => option !== undefined));
  }
  registerOnChange(reportChange: (keys: string[]) => void): void {
    this.reportChange = reportChange;
  }
  registerOnTouched(): void {
    // Each choice changes the value, so "dirty" already says it all.
  }
  setDisabledState(isDisabled: boolean): void {
    this.disabled.set(isDisabled);
  }

  private isSelected(key: string): boolean {
    return this.selected().some((option) => option.key === key);
  }

  private changeSelection(selected: Option[]): void {
    this.selected.set(selected);
    this.onSelect.emit(selected);
    this.reportChange(selected.map(({ key }) => key));
    this.setFocus();
  }
}
