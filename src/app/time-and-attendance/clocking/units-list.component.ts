import { ChangeDetectionStrategy, Component, computed, input, output, signal } from '@angular/core';
import { DrawerFormComponent, OrvelIconComponent } from '@app/ui/components';
import { TypeOfListItems } from '../kiv-staff-types';
import { SelectItem, SelectItemGroup } from './select-item';

/** Has the employee choose one item of each kind. */
@Component({
  selector: 'orvel-units-list',
  imports: [DrawerFormComponent, OrvelIconComponent],
  template: `
    <orvel-drawer-form
      submitText="training-session-details.start"
      [isInvalid]="!enableStart()"
      [isSaving]="isSending()"
      (onSubmit)="save()"
    >
      @for (group of list(); track $index) {
        <fieldset>
          <legend>{{ group.subTitle }}</legend>
          @for (item of group.list; track item.id) {
            @let isSelected = selectedItems().get(item.typeOfList)?.id === item.id;
            <label [class.selected]="isSelected">
              <input
                type="radio"
                class="visually-hidden"
                [name]="item.typeOfList"
                [checked]="isSelected"
                (change)="selectItem(item)"
              />
              {{ item.text }}
              @if (isSelected) {
                <orvel-icon icon="check" />
              }
            </label>
          }
        </fieldset>
      }
    </orvel-drawer-form>
  `,
  styleUrl: './units-list.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class UnitsListComponent {
  readonly list = input<readonly SelectItemGroup[]>([]);
  readonly isSending = input(false);
  readonly onSaveSelectedItem = output<SelectItem[]>();

  protected readonly selectedItems = signal<ReadonlyMap<TypeOfListItems, SelectItem>>(new Map());
  private readonly uniqueTypes = computed(
    () => new Set(this.list().flatMap((group) => group.list.map(({ typeOfList }) => typeOfList))),
  );
  protected readonly enableStart = computed(
    () =>
      this.selectedItems().size > 0 &&
      [...this.uniqueTypes()].every((type) => this.selectedItems().has(type)),
  );

  protected selectItem(item: SelectItem): void {
    this.selectedItems.update((items) => new Map(items).set(item.typeOfList, item));
  }

  protected save(): void {
    if (this.enableStart()) this.onSaveSelectedItem.emit([...this.selectedItems().values()]);
  }
}
