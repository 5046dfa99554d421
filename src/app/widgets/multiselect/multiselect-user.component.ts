import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  forwardRef,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { interval } from 'rxjs';
import { AvatarComponent } from '@app/ui/components';
import { DropdownMenuItemComponent } from './dropdown-menu-item.component';
import { MultiselectUserOption } from './multiselect-user-option';
import { MultiselectComponent } from './multiselect.component';

/** Picks colleagues. */
@Component({
  selector: 'orvel-multiselect-user',
  imports: [AvatarComponent, DropdownMenuItemComponent, MultiselectComponent],
  templateUrl: './multiselect-user.component.html',
  styles: `
    :host {
      display: block;
      min-width: 0;
    }

    .person {
      display: flex;
      align-items: center;
      gap: var(--orvel-space-4);
      min-width: 0;
      height: 2.7rem;
    }

    .one-line {
      max-width: 200px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '(document:click)': 'followClick($event)', '(focusout)': 'followFocus($event)' },
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => MultiselectUserComponent), multi: true },
  ],
})
export class MultiselectUserComponent implements ControlValueAccessor {
  readonly users = input<MultiselectUserOption[]>();
  readonly maxItems = input<number>();
  readonly minItems = input<number>();
  readonly initialSelected = input<MultiselectUserOption[]>();
  readonly label = input('');
  readonly placeholder = input('');
  readonly icon = input<string>();
  readonly autofocus = input(false);
  readonly takesFocus = input(true);
  readonly clearAfterSelect = input(false);
  readonly onSelect = output<string[]>();
  readonly onSearch = output<string>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly multiselect =
    viewChild.required<MultiselectComponent<MultiselectUserOption>>(MultiselectComponent);
  private readonly second = toSignal(interval(1000));

  /** Some screens refill their list in place, which no signal tells. So it is looked at every second. */
  protected readonly options = computed(
    () => {
      this.second();
      return [...(this.users() ?? [])];
    },
    { equal: (old, now) => old.length === now.length && old.every((user, index) => user === now[index]) },
  );

  clearSelection(): void {
    this.multiselect().clearSelection();
  }

  protected handleSelect(users: MultiselectUserOption[]): void {
    this.onSelect.emit(users.map(({ key }) => key));
  }

  protected followClick(event: Event): void {
    if (event.composedPath().includes(this.host)) this.multiselect().setFocus();
    else this.endSearch();
  }

  /** Whoever goes on by keyboard must not find the next field under the list. */
  protected followFocus({ relatedTarget }: FocusEvent): void {
    if (relatedTarget && !this.host.contains(relatedTarget as Node)) this.endSearch();
  }

  private endSearch(): void {
    this.multiselect().search.set('');
    this.onSearch.emit('');
  }

  // The inner control holds the choice.
  writeValue(keys: (string | number)[] | null): void {
    this.multiselect().writeValue(keys);
  }
  registerOnChange(reportChange: (keys: string[]) => void): void {
    this.multiselect().registerOnChange(reportChange);
  }
  registerOnTouched(): void {
    // Each choice changes the value, so "dirty" already says it all.
  }
  setDisabledState(isDisabled: boolean): void {
    this.multiselect().setDisabledState(isDisabled);
  }
}
