import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import { ContextMenuRef } from '@app/widgets';
import { ContextMenuComponent } from '@app/widgets/components';
import { REACTIONS } from './reactions';

/** The reactions above what else can be done with a message. */
@Component({
  selector: 'orvel-message-menu',
  imports: [ContextMenuComponent, I18nPipe, OrvelIconComponent],
  template: `
    <orvel-context-menu>
      <div class="reactions" role="group">
        @for (reaction of reactions; track reaction.type) {
          <button
            type="button"
            role="menuitem"
            [class]="reaction.type"
            [attr.aria-label]="reaction.label | i18n"
            (click)="choose(reaction.type)"
          >
            <orvel-icon [icon]="reaction.icon" />
          </button>
        }
      </div>
    </orvel-context-menu>
  `,
  styleUrl: './message-menu.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MessageMenuComponent {
  private readonly ref = inject(ContextMenuRef);
  protected readonly reactions = REACTIONS;

  protected choose(key: string): void {
    this.ref.closeRef({ key, label: key });
  }
}
