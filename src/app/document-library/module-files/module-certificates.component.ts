import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { OnlineModuleService } from '@app/learning';
import { Loaded } from '@app/widgets';
import { DocumentLibraryTab } from '../frame/document-library-tabs';
import { ModuleFilesComponent } from './module-files.component';

/** What the user has been certified in. */
@Component({
  selector: 'orvel-module-certificates',
  imports: [ModuleFilesComponent],
  template: `
    <orvel-module-files
      emptyImageUrl="/assets/images/shared/empty-state/empty-state-signature-gray-bg.svg"
      emptyTitle="module-certificate.empty-state.title"
      emptySubtitle="module-certificate.empty-state.subtitle"
      [activeTab]="activeTab"
      [files]="moduleCertificates"
    />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ModuleCertificatesComponent {
  private readonly onlineModuleService = inject(OnlineModuleService);

  protected readonly activeTab = DocumentLibraryTab.Certificates;
  protected readonly moduleCertificates = new Loaded(() =>
    this.onlineModuleService.getOnlineModulesCertificates(),
  );
}
