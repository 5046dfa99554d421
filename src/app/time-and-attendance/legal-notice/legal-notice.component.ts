import { ChangeDetectionStrategy, Component, effect, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { I18nPipe, I18nService, InitializationService, NotificationService } from '@app/core';
import { ButtonComponent, OrvelSpinnerComponent } from '@app/ui/components';
import { CheckboxComponent, PageComponent } from '@app/widgets/components';
import { AboutModalType } from './about-modal-type';
import { AboutService } from './about.service';

/** The operator's products open once the user has answered here. */
@Component({
  selector: 'orvel-legal-notice',
  imports: [
    ButtonComponent,
    CheckboxComponent,
    I18nPipe,
    OrvelSpinnerComponent,
    PageComponent,
    ReactiveFormsModule,
  ],
  templateUrl: './legal-notice.component.html',
  styleUrl: './legal-notice.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LegalNoticeComponent {
  protected readonly aboutService = inject(AboutService);
  private readonly i18n = inject(I18nService);
  private readonly initializationService = inject(InitializationService);
  private readonly notificationService = inject(NotificationService);

  protected readonly AboutModalType = AboutModalType;
  protected readonly isSending = signal(false);
  protected readonly form = inject(NonNullableFormBuilder).group({
    acceptTerms: [false, Validators.requiredTrue],
  });
  protected readonly legalNotice = toSignal(this.aboutService.getLegalNotice());

  constructor() {
    effect(() => {
      const isMissing = this.legalNotice() === null && this.initializationService.awaitsLegalNotice();
      if (isMissing) this.initializationService.continueConfig(null);
    });
  }

  protected accept(): void {
    if (this.form.invalid || this.isSending()) return;
    this.isSending.set(true);
    this.aboutService.acceptLegalNotice().subscribe(async (answer) => {
      this.isSending.set(false);
      // A bad connection is no refusal: that would take all products away.
      if (!answer) return this.notificationService.showToast('error', this.i18n.translate('common.error'));
      this.initializationService.continueConfig(true);
      // The products choose the first page, so they have to be there.
      await this.initializationService.loadConfiguration();
      await this.initializationService.handleInitNavigationPage();
    });
  }

  protected decline(): void {
    this.initializationService.continueConfig(false);
  }
}
