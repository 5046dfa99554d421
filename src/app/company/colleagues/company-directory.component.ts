import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe, I18nService, UserService } from '@app/core';
import { BranchListComponent } from './branch-list.component';
import { CompanyList } from './company-list';
import { CompanySearchColleaguesComponent } from './company-search-colleagues.component';
import { CompanySearchCompaniesComponent } from './company-search-companies.component';
import { CompanySearchType, DirectorySearch } from './directory-search';
import { TypesearchComponent } from './typesearch.component';

/** Who works where, and a search for both. */
@Component({
  selector: 'orvel-company-directory',
  imports: [
    BranchListComponent,
    CompanySearchColleaguesComponent,
    CompanySearchCompaniesComponent,
    I18nPipe,
    TypesearchComponent,
  ],
  template: `
    @let searchesColleagues = search.type() === CompanySearchType.Colleague;
    <orvel-typesearch
      inputWidth="9.6rem"
      [options]="searchOptions"
      [initialOption]="search.type()"
      [initialText]="search.term()"
      [placeholder]="searchesColleagues ? ('company.colleagues.search-by-name-and-title' | i18n) : undefined"
      (onSearch)="search.term.set($event)"
      (onSelect)="handleOnSelect($event)"
    />
    @if (!search.term()) {
      <orvel-branch-list moreText="common.see-more" [of]="companies" [ownCompanyId]="user()?.companyId" />
    } @else if (searchesColleagues) {
      <orvel-company-search-colleagues [searchTerm]="search.term()" />
    } @else {
      <orvel-company-search-companies [searchTerm]="search.term()" />
    }
  `,
  styles: `
    orvel-typesearch {
      margin-bottom: 16px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompanyDirectoryComponent {
  private readonly i18n = inject(I18nService);

  protected readonly CompanySearchType = CompanySearchType;
  protected readonly searchOptions = [
    { id: CompanySearchType.Colleague, label: this.i18n.translate('common.colleagues') },
    { id: CompanySearchType.Branch, label: this.i18n.translate('common.branches') },
  ];
  protected readonly search = inject(DirectorySearch);

  protected readonly companies = inject(CompanyList);
  protected readonly user = toSignal(inject(UserService).currentUser$);

  protected handleOnSelect(type: CompanySearchType): void {
    this.search.term.set('');
    this.search.type.set(type);
  }
}
