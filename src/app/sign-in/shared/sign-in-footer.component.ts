import { ChangeDetectionStrategy, Component } from '@angular/core';
import { I18nPipe } from '@app/core';

@Component({
  selector: 'orvel-sign-in-footer',
  imports: [I18nPipe],
  template: `
    <img src="/assets/images/login/powered-by-orvel-dark.svg" alt="Powered by Orvel" width="89" height="18" />
    <span>
      <a [href]="'menu.legal-url' | i18n" target="_blank">{{ 'menu.legal' | i18n }}</a>
      |
      <a [href]="'menu.privacy-url' | i18n" target="_blank">{{ 'menu.privacy' | i18n }}</a>
    </span>
    <span>© {{ year }} {{ 'footer.copyright' | i18n }}</span>
  `,
  styleUrl: './sign-in-footer.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SignInFooterComponent {
  protected readonly year = new Date().getFullYear();
}
