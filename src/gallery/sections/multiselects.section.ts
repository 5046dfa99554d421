import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import {
  DropdownMenuItemComponent,
  MultiselectComponent,
  MultiselectUserComponent,
} from '@app/widgets/components';
import { COLLEAGUES, findColleagues } from '../colleagues';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-multiselects',
  imports: [ExampleComponent, DropdownMenuItemComponent, MultiselectComponent, MultiselectUserComponent],
  template: `
    <gallery-example name="Colleagues">
      <orvel-multiselect-user
        label="To:"
        placeholder="Three letters of a name"
        [initialSelected]="chosen"
        [users]="found()"
        [minItems]="1"
        [maxItems]="4"
        [clearAfterSelect]="true"
        (onSearch)="find($event)"
      />
    </gallery-example>
    <gallery-example name="Anything">
      <orvel-multiselect class="open" label="Skills" icon="search" [options]="skills" />
    </gallery-example>
    <gallery-example name="Rows">
      <div>
        <orvel-dropdown-menu-item label="Holiday" />
        <orvel-dropdown-menu-item label="Holiday, selected" [selected]="true" />
        <orvel-dropdown-menu-item label="Training leave, disabled" [disabled]="true" />
        <orvel-dropdown-menu-item type="icon" icon="calendar" label="With an icon" />
        <orvel-dropdown-menu-item type="avatar" avatarSize="xs" avatarInitials="LF" label="Lucía Ferrer" />
        <orvel-dropdown-menu-item type="dot" label="With a dot" />
        <orvel-dropdown-menu-item type="colour" colour="success" label="With a colour" />
      </div>
    </gallery-example>
  `,
  styles: `
    orvel-multiselect-user,
    orvel-multiselect,
    div {
      flex: 1;
    }

    .open {
      margin-bottom: 160px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class MultiselectsSection {
  protected readonly chosen = COLLEAGUES.slice(0, 1);
  protected readonly found = signal(COLLEAGUES.slice(0, 0));
  protected readonly skills = ['Wine service', 'First aid', 'Coffee', 'Spanish'].map((value) => ({
    key: value,
    value,
  }));

  protected find(text: string): void {
    this.found.set(findColleagues(text));
  }
}
