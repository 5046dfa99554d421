import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { CloseButtonComponent } from '../buttons/close-button.component';
import { IconComponent } from '../icon/icon.component';

let dialogCount = 0;

/** The face of a dialog. Whoever shows it closes it. */
@Component({
  selector: 'qzv-ai-dialog',
  imports: [CloseButtonComponent, IconComponent],
  template: `
    <div class="picture"><qzv-ai-icon [name]="iconName()" /></div>
    <h2 [id]="titleId">{{ title() }}</h2>
    <div class="body"><ng-content select="[body]" /></div>
    <div class="actions"><ng-content select="[action]" /></div>
    <qzv-ai-close-button (click)="closeDialog.emit($event)" />
  `,
  styleUrl: './dialog.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { role: 'dialog', 'aria-modal': 'true', '[attr.aria-labelledby]': 'titleId', '[attr.title]': 'null' },
})
export class DialogComponent {
  readonly title = input('');
  readonly iconName = input('');
  /** Callers may set it. There is no dialog without a way out. */
  readonly allowClose = input(true);
  readonly closeDialog = output<MouseEvent>();

  protected readonly titleId = `qzv-ai-dialog-${dialogCount++}`;
}
