import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { MapperService, SettingsService } from '@app/core';
import { Tile } from '@app/tiles';
import { GridLayoutComponent, TileWrapperComponent } from '@app/tiles/components';
import {
  EmployeeDocumentTileMapper,
  EmployeeDocumentsService,
  KivUserDataService,
} from '@app/time-and-attendance';
import { SkeletonComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, LoadingComponent, PageComponent } from '@app/widgets/components';
import { Observable, filter, of, switchMap } from 'rxjs';
import { DocumentLibraryTab } from '../frame/document-library-tabs';
import { LibraryHeaderComponent } from '../frame/library-header.component';

/** The employee's own papers, such as the contract and the payslips. */
@Component({
  selector: 'orvel-documents',
  imports: [
    EmptyStateComponent,
    GridLayoutComponent,
    LibraryHeaderComponent,
    LoadingComponent,
    PageComponent,
    SkeletonComponent,
    TileWrapperComponent,
  ],
  template: `
    <orvel-page>
      <orvel-library-header ngProjectAs="orvel-view-header" [activeTab]="activeTab" />
      @if (documents.isEmpty()) {
        <orvel-empty-state
          imageUrl="/assets/images/shared/empty-state/empty-state-documents.png"
          title="document-library.empty.title"
          subtitle="document-library.empty.subtitle"
        />
      } @else if (documents.hasFailed()) {
        <orvel-loading [of]="documents" />
      } @else {
        <orvel-grid-layout #grid layoutDirection="grid" elementsHeight="tile265">
          <ng-container ngProjectAs="[elements]">
            @for (tile of documents.value()?.slice(0, grid.reach()); track tile) {
              <orvel-tile-wrapper [tile]="tile" [isBordered]="true" [allowNavigation]="false" />
            } @empty {
              <orvel-skeleton />
              <orvel-skeleton />
              <orvel-skeleton />
            }
          </ng-container>
        </orvel-grid-layout>
      }
    </orvel-page>
  `,
  styles: `
    @media (width < 672px) {
      orvel-grid-layout {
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
