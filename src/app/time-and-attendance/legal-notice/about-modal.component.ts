import { ChangeDetectionStrategy, Component, ViewEncapsulation, inject } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ModalRef } from '@app/ui';
import { OrvelIconButtonComponent } from '@app/ui/components';
import { SafeHtmlPipe } from '@app/widgets';
import { AboutModalType } from './about-modal-type';

const TITLES: Record<AboutModalType, string> = {
  [AboutModalType.TERMS_OF_USE]: 'menu.legal',
  [AboutModalType.PRIVACY_POLICY]: 'menu.privacy',
  [AboutModalType.LEGAL_WARNING]: 'about.legal-warning',
};

/** One legal text under its title. */
@Component({
  selector: 'orvel-about-modal',
  imports: [I18nPipe, OrvelIconButtonComponent, SafeHtmlPipe],
  template: `
    <header>
      <h2>{{ title | i18n }}</h2>
      <orvel-icon-button icon="close" [aria-label]="'common.close' | i18n" (onClick)="ref.closeRef()" />
    </header>
    <div class="legal-text" [innerHTML]="ref.data.content | safeHtml"></div>
  `,
  styleUrl: './about-modal.component.scss',
  encapsulation: ViewEncapsulation.None, // the text brings its own elements
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AboutModalComponent {
  protected readonly ref = inject<ModalRef<{ content: string; type: AboutModalType }>>(ModalRef);
  protected readonly title = TITLES[this.ref.data.type] ?? '';
}
