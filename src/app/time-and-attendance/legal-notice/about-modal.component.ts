import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ModalRef } from '@app/ui';
import { OrvelIconButtonComponent } from '@app/ui/components';
import { MarkupComponent } from '@app/widgets/components';
import { AboutModalType } from './about-modal-type';

const TITLES: Record<AboutModalType, string> = {
  [AboutModalType.TERMS_OF_USE]: 'menu.legal',
  [AboutModalType.PRIVACY_POLICY]: 'menu.privacy',
  [AboutModalType.LEGAL_WARNING]: 'about.legal-warning',
};

/** One legal text under its title. */
@Component({
  selector: 'orvel-about-modal',
  imports: [I18nPipe, MarkupComponent, OrvelIconButtonComponent],
  template: `
    <header>
      <h2>{{ title | i18n }}</h2>
      <orvel-icon-button icon="close" [aria-label]="'common.close' | i18n" (onClick)="ref.closeRef()" />
    </header>
    <orvel-markup [markup]="ref.data.content" />
  `,
  styleUrl: './about-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AboutModalComponent {
  protected readonly ref = inject<ModalRef<{ content: string; type: AboutModalType }>>(ModalRef);
  protected readonly title = TITLES[this.ref.data.type] ?? '';
}
