import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe } from '@app/core';
import { DrawerComponent } from '@app/ui/components';
import { GiveRecognitionFormComponent } from './give-recognition-form.component';
import { GiveRecognitionService } from './give-recognition.service';

/** Opens for whomever `GiveRecognitionService` names. */
@Component({
  selector: 'orvel-give-recognition-drawer',
  imports: [DrawerComponent, GiveRecognitionFormComponent, I18nPipe],
  template: `
    @if (user(); as user) {
      <orvel-drawer
        [title]="'recognition.give-recognition' | i18n"
        [disableScroll]="true"
        (onClose)="closeDrawer()"
      >
        <orvel-give-recognition-form [userInfo]="user" (onClose)="closeDrawer()" />
      </orvel-drawer>
    }
  `,
  styles: `
    :host {
      --drawer-background-color: var(--orvel-color-white);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class GiveRecognitionDrawerComponent {
  private readonly giveRecognitionService = inject(GiveRecognitionService);

  protected readonly user = toSignal(this.giveRecognitionService.recognitionUser$);

  protected closeDrawer(): void {
    this.giveRecognitionService.closeDrawer();
  }
}
