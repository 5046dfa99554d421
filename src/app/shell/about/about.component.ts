import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe, environment } from '@app/core';
import { AboutModalType, AboutService } from '@app/time-and-attendance';
import { OrvelIconComponent, ViewHeaderComponent } from '@app/ui/components';
import { PageComponent } from '@app/widgets/components';

/** Which app this is, and the legal texts of the time-and-attendance product. */
@Component({
  selector: 'orvel-about',
  imports: [I18nPipe, OrvelIconComponent, PageComponent, ViewHeaderComponent],
  templateUrl: './about.component.html',
  styleUrl: './about.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AboutComponent {
  private readonly aboutService = inject(AboutService);
  private readonly legalNotice = toSignal(this.aboutService.getLegalNotice());

  protected readonly title = 'menu.about';
  protected readonly version = environment.version;
  protected readonly legalTexts = computed(() => {
    const notice = this.legalNotice();
    if (!notice) return [];
    const { termsUse, privacyPolicy, legalWarning } = notice;
    return [
      { label: 'menu.legal', content: termsUse, type: AboutModalType.TERMS_OF_USE },
      { label: 'menu.privacy', content: privacyPolicy, type: AboutModalType.PRIVACY_POLICY },
      ...(legalWarning
        ? [{ label: 'about.legal-warning', content: legalWarning, type: AboutModalType.LEGAL_WARNING }]
        : []),
    ];
  });

  protected open(content: string, type: AboutModalType): void {
    this.aboutService.open(content, type);
  }
}
