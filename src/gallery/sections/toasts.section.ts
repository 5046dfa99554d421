import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NotificationService, ToastType } from '@app/core';
import { ButtonComponent } from '@app/ui/components';
import { ToastComponent } from '@app/widgets/components';
import { ExampleComponent } from '../example.component';

const MESSAGES: Record<ToastType, string> = {
  success: 'Item added to favourites.',
  info: 'There is an updated version of this app available',
  error: 'Connection to Engagement has failed. This will be retried in 10 mins.',
  warning: 'Can’t autosave',
};
const TYPES = Object.keys(MESSAGES) as ToastType[];

/** Toasts of its own that stay, drawn inside the card. */
@Component({
  selector: 'gallery-toast-types',
  imports: [ToastComponent],
  providers: [NotificationService],
  template: `<orvel-toast />`,
  styles: `
    :host {
      flex: 1;
      height: 290px;
      contain: layout;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class ToastTypesComponent {
  constructor() {
    const { notifier } = inject(NotificationService);
    for (const type of [...TYPES].reverse()) notifier.add({ type, message: MESSAGES[type] });
  }
}

@Component({
  selector: 'gallery-toasts',
  imports: [ButtonComponent, ExampleComponent, ToastTypesComponent],
  template: `
    <gallery-example name="Types"><gallery-toast-types /></gallery-example>
    <gallery-example name="Raised">
      @for (type of types; track type) {
        <orvel-button [style]="'secondary'" (click)="notifications.showToast(type, messages[type])">
          {{ type }}
        </orvel-button>
      }
      <orvel-button [style]="'secondary'" (click)="notifications.showToast('error', longMessage)">
        a long one, with markup
      </orvel-button>
    </gallery-example>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class ToastsSection {
  protected readonly notifications = inject(NotificationService);
  protected readonly messages = MESSAGES;
  protected readonly types = TYPES;
  protected readonly longMessage =
    '504 Gateway Timeout<br/><p>Http failure response for https://engagement.example/api/recognitions/given: 504</p>';
}
