import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe, I18nService, UserService } from '@app/core';
import { SkeletonComponent } from '@app/ui/components';
import { EmptyStateComponent, LoadingComponent } from '@app/widgets/components';
import { CompanyList } from './colleague-lists';
import { CompanyBranchComponent } from './company-branch.component';
import { CompanySearchColleaguesComponent } from './company-search-colleagues.component';
import { CompanySearchCompaniesComponent } from './company-search-companies.component';
import { TypesearchComponent } from './typesearch.component';

enum CompanySearchType {
  Colleague = 1,
  Branch,
}

/** Who works where, and a search for both. */
@Component({
  selector: 'orvel-company-directory',
  imports: [
    CompanyBranchComponent,
    CompanySearchColleaguesComponent,
    CompanySearchCompaniesComponent,
    EmptyStateComponent,
    I18nPipe,
    LoadingComponent,
    SkeletonComponent,
    TypesearchComponent,
  ],
  templateUrl: './company-directory.component.html',
  styleUrl: './branches.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompanyDirectoryComponent {
  private readonly i18n = inject(I18nService);

  protected readonly CompanySearchType = CompanySearchType;
  protected readonly searchOptions = [
    { id: CompanySearchType.Colleague, label: this.i18n.translate('common.colleagues') },
    { id: CompanySearchType.Branch, label: this.i18n.translate('common.branches') },
  ];
  protected readonly activeSearch = signal(CompanySearchType.Colleague);
  protected readonly searchTerm = signal('');

  protected readonly companies = inject(CompanyList);
  protected readonly user = toSignal(inject(UserService).currentUser$);

  protected handleOnSelect(type: CompanySearchType): void {
    this.searchTerm.set('');
    this.activeSearch.set(type);
  }
}
