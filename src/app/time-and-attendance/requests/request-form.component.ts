import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ButtonComponent, OrvelSpinnerComponent } from '@app/ui/components';

/** The frame of the forms for requests. What is typed stays until the request has been stored. */
@Component({
  selector: 'orvel-request-form',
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
          {{ (isEdit() ? 'goal.save-changes' : 'common.request') | i18n }}
        </orvel-button>
      </footer>
    </form>
  `,
  styleUrl: './request-form.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RequestFormComponent {
  readonly isEdit = input(false);
  readonly isInvalid = input(false);
  readonly isSaving = input(false);
  readonly onSubmit = output();
  readonly onCancel = output();
}
