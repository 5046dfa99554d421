import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe, NavigationLinks } from '@app/core';
import { CompletionGroupsComponent } from '@app/learning/components';
import { GridLayoutComponent, TileNoDataComponent, TileWrapperComponent } from '@app/tiles/components';
import { CareerSection } from '@app/ui';
import { Loaded } from '@app/widgets';
import { PageComponent } from '@app/widgets/components';
import { CareerHeaderComponent } from '../career-header.component';
import { WorkbooksService } from './workbooks.service';

@Component({
  selector: 'orvel-workbooks-list',
  imports: [
    CareerHeaderComponent,
    CompletionGroupsComponent,
    GridLayoutComponent,
    I18nPipe,
    PageComponent,
    TileNoDataComponent,
    TileWrapperComponent,
  ],
  template: `
    @let name = 'menu.career.workbooks' | i18n;
    <orvel-page>
      <orvel-career-header ngProjectAs="orvel-view-header" [section]="section" />
      @if (workbooks.isEmpty()) {
        <h2 class="visually-hidden">{{ name }}</h2>
        <orvel-grid-layout layoutDirection="grid" elementsHeight="tile300">
          <orvel-tile-wrapper elements [allowNavigation]="false" [isNoEffects]="true">
            <orvel-tile-no-data type="workbooks" />
          </orvel-tile-wrapper>
        </orvel-grid-layout>
      } @else {
        <orvel-completion-groups
          [list]="workbooks"
          [openHeading]="'workbooks.incompleted.title' | i18n: { workbooks: name }"
          [completeHeading]="'workbooks.completed.title' | i18n: { workbooks: name }"
          [navigationOption]="navigationOption"
        />
      }
    </orvel-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class WorkbooksListComponent {
  private readonly workbooksService = inject(WorkbooksService);

  protected readonly section = CareerSection.Workbooks;
  protected readonly navigationOption = NavigationLinks.Career;
  protected readonly workbooks = new Loaded(() => this.workbooksService.getWorkbooks());
}
