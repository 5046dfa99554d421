import { ChangeDetectionStrategy, Component, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { I18nPipe, I18nService, NavigationLinks, NotificationService, nameFailure } from '@app/core';
import { ButtonComponent, OrvelIconComponent } from '@app/ui/components';
import { SignInFooterComponent } from '../shared/sign-in-footer.component';
import { SignInWaitComponent } from '../shared/sign-in-wait.component';
import { UserVerificationService } from './user-verification.service';

/** Where the mail leads whose reader already has a learning account: it asks whether the two belong together. */
@Component({
  selector: 'orvel-user-verification',
  imports: [ButtonComponent, I18nPipe, OrvelIconComponent, SignInFooterComponent, SignInWaitComponent],
  templateUrl: './user-verification.component.html',
  styleUrls: ['../shared/sign-in-page.scss', './user-verification.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class UserVerificationComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly i18n = inject(I18nService);
  private readonly notificationService = inject(NotificationService);
  private readonly router = inject(Router);
  private readonly userVerificationService = inject(UserVerificationService);

  private readonly token = inject(ActivatedRoute).snapshot.queryParamMap.get('verificationToken');
  protected readonly loading = signal(false);

  protected confirmAccount(): void {
    if (this.loading()) return; // the button was pressed twice
    if (!this.token) return this.showError('user-verification.url.error');
    this.loading.set(true);
    this.userVerificationService
      .linkUserToLearner(this.token)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe({
        next: () => {
          this.loading.set(false);
          void this.router.navigateByUrl(NavigationLinks.Login.link);
        },
        error: (failure: unknown) => {
          this.loading.set(false);
          this.showError(nameFailure(failure, 'user-verification.verification.error'));
        },
      });
  }

  private showError(text: string): void {
    this.notificationService.showToast('error', this.i18n.translate(text));
  }
}
