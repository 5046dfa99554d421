import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ButtonComponent } from '../buttons/button.component';
import { OrvelSpinnerComponent } from '../loading/orvel-spinner.component';
import { DrawerComponent } from './drawer.component';

/** The frame of a form that fills a drawer. What is typed stays until it has been stored. */
@Component({
  selector: 'orvel-drawer-form',
  imports: [ButtonComponent, I18nPipe, OrvelSpinnerComponent],
  template: `
    <form class="details" (submit)="$event.preventDefault(); onSubmit.emit()">
      <div class="sections scroll" [inert]="isSaving()"><ng-content /></div>
      <footer>
        <orvel-button [style]="'cancel'" [disabled]="isSaving()" (click)="drawer.leave()">
          {{ 'common.cancel' | i18n }}
        </orvel-button>
        <orvel-button type="submit" [disabled]="isSaving() || isInvalid()">
          @if (isSaving()) {
            <orvel-spinner mode="ring" />
          }
          {{ submitText() | i18n }}
        </orvel-button>
      </footer>
    </form>
  `,
  styleUrl: './drawer-form.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DrawerFormComponent {
  protected readonly drawer = inject(DrawerComponent);

  readonly submitText = input.required<string>();
  readonly isInvalid = input(false);
  readonly isSaving = input(false);
  readonly onSubmit = output();
}
