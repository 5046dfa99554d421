import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { MapperService, SettingsService } from '@app/core';
import { Tile } from '@app/tiles';
import { TileListComponent } from '@app/tiles/components';
import {
  EmployeeDocumentTileMapper,
  EmployeeDocumentsService,
  KivUserDataService,
} from '@app/time-and-attendance';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, PageComponent } from '@app/widgets/components';
import { Observable, filter, of, switchMap } from 'rxjs';
import { DocumentLibraryTab } from '../frame/document-library-tabs';
import { LibraryHeaderComponent } from '../frame/library-header.component';

/** The employee's own papers, such as the contract and the payslips. */
@Component({
  selector: 'orvel-documents',
  imports: [EmptyStateComponent, LibraryHeaderComponent, PageComponent, TileListComponent],
  template: `
    <orvel-page>
      <orvel-library-header ngProjectAs="orvel-view-header" [activeTab]="activeTab" />
      <orvel-tile-list
        heading="menu.document.documents"
        height="tile265"
        [of]="documents"
        [isBordered]="true"
        [allowNavigation]="false"
      />
      @if (documents.isEmpty()) {
        <orvel-empty-state
          imageUrl="/assets/images/shared/empty-state/empty-state-documents.png"
          title="document-library.empty.title"
          subtitle="document-library.empty.subtitle"
        />
      }
    </orvel-page>
  `,
  styles: `
    @media (width < 672px) {
      orvel-tile-list {
        --orvel-tile-width: 100%;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DocumentsComponent {
  private readonly documentsService = inject(EmployeeDocumentsService);
  private readonly mapper = inject(MapperService);
  private readonly settingsService = inject(SettingsService);
  private readonly userDataService = inject(KivUserDataService);

  protected readonly activeTab = DocumentLibraryTab.Documents;
  protected readonly documents = new Loaded(() => this.getDocumentTiles());

  /** Without the user's record it ends without a list, which counts as a failure. */
  private getDocumentTiles(): Observable<Tile[]> {
    if (!this.settingsService.products?.kivEnabled) return of([]);
    return this.userDataService.getUserData().pipe(
      filter(Boolean),
      switchMap(({ id: employeeId }) =>
        this.documentsService.getDocumentInfo({
          ...this.documentsService.getDocumentDefaultFilter(),
          employeeId,
        }),
      ),
      this.mapper.mapArray(EmployeeDocumentTileMapper),
    );
  }
}
