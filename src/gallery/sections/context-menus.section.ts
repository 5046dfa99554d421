import { JsonPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { ContextMenuCloseEvent, ContextMenuOption, ContextMenuService } from '@app/widgets';
import { ButtonComponent } from '@app/ui/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-context-menus',
  imports: [ButtonComponent, ExampleComponent, JsonPipe],
  template: `
    <gallery-example name="At the pointer, or below the button by keyboard">
      <orvel-button [style]="'secondary'" (click)="open($event)">Actions of a comment</orvel-button>
      <output>{{ answer() | json }}</output>
    </gallery-example>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class ContextMenusSection {
  private readonly contextMenuService = inject(ContextMenuService);
  private readonly options: ContextMenuOption[] = [
    { key: 'edit', label: 'common.edit', icon: 'edit-2' },
    { key: 'flag', label: 'Flag', icon: 'flag-1', disabled: true },
    { key: 'share', label: 'A text without an icon' },
    { key: 'delete', label: 'common.delete', icon: 'trash', color: 'error' },
  ];

  protected readonly answer = signal<ContextMenuCloseEvent | null>(null);

  protected open(point: MouseEvent): void {
    this.contextMenuService
      .open(this.options, point)
      .afterClosed$.subscribe((answer) => this.answer.set(answer));
  }
}
