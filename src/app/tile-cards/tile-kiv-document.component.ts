/*
 * Shows a document in the shared tile layout. A tap hands a request function to the resource
 * service, which launches the link.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ResourceManagementService } from '@app/learning';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';
import { DocumentFileService } from '@app/time-and-attendance';
import { firstValueFrom } from 'rxjs';

/** Opens one of the employee's documents. */
@Component({
  selector: 'orvel-tile-kiv-document',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileKivDocumentComponent extends MasterTileComponent {
  private readonly documentFileService = inject(DocumentFileService);
  private readonly resourceManagementService = inject(ResourceManagementService);

  override readonly tileIcon = 'file';

  /**
   * Nothing is requested until this function is called. As an arrow function it keeps its
   * component when passed on by itself, and it reads the tile's id at that moment. The promise
   * rejects if the request fails.
   */
  private readonly requestAddress = () =>
    firstValueFrom(this.documentFileService.downloadFile(this.tile().id!));

  override async goToDetails(): Promise<void> {
    await this.resourceManagementService.launchLink(this.requestAddress);
  }
}
