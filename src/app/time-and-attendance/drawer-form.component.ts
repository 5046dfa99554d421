import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ButtonComponent, OrvelSpinnerComponent } from '@app/ui/components';

/** The frame of a form that fills a drawer. What is typed stays until it has been stored. */
@Component({
  selector: 'orvel-drawer-form',
  imports: [ButtonComponent, I18nPipe, OrvelSpinnerComponent],
  template: `
    <form class="details" (submit)="$event.preventDefault(); onSubmit.emit()">
      <div class="sections scroll" [inert]="isSaving()"><ng-content /></div>
      <footer>
        <orvel-button [style]="'cancel'" [disabled]="isSaving()" (click)="onCancel.emit()">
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
  readonly submitText = input.required<string>();
  readonly isInvalid = input(false);
  readonly isSaving = input(false);
  readonly onSubmit = output();
  readonly onCancel = output();
}
