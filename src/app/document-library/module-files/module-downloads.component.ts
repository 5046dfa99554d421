import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { OnlineModuleService } from '@app/learning';
import { Loaded } from '@app/widgets';
import { DocumentLibraryTab } from '../frame/document-library-tabs';
import { ModuleFilesComponent } from './module-files.component';

/** What can be downloaded from the user's online modules. */
@Component({
  selector: 'orvel-module-downloads',
  imports: [ModuleFilesComponent],
  template: `
    <orvel-module-files
      emptyImageUrl="/assets/images/shared/empty-state/empty-state-module-downloads.svg"
      emptyTitle="module-downloads.empty.title"
      emptySubtitle="module-downloads.empty.subtitle"
      [activeTab]="activeTab"
      [files]="moduleDownloads"
    />
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ModuleDownloadsComponent {
  private readonly onlineModuleService = inject(OnlineModuleService);

  protected readonly activeTab = DocumentLibraryTab.ModuleDownloads;
  protected readonly moduleDownloads = new Loaded(() => this.onlineModuleService.getOnlineModulesDownloads());
}
