import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe, I18nService, UserService } from '@app/core';
import { NEVER } from 'rxjs';
import { BranchListComponent } from './branch-list.component';
import { CompanyList } from './company-list';
import { CompanySearchColleaguesComponent } from './company-search-colleagues.component';
import { CompanySearchCompaniesComponent } from './company-search-companies.component';
import { CompanySearchType, DirectorySearch } from './directory-search';
import { DirectoryService } from './directory.service';
import { EmployeeList } from './employee-list';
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
      <orvel-branch-list
        moreText="common.see-more"
        [of]="companies"
        [ownCompanyId]="ownCompanyId()"
        [ownColleagues]="ownColleagues"
      />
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
  private readonly directoryService = inject(DirectoryService);
  private readonly i18n = inject(I18nService);

  protected readonly CompanySearchType = CompanySearchType;
  protected readonly searchOptions = [
    { id: CompanySearchType.Colleague, label: this.i18n.translate('common.colleagues') },
    { id: CompanySearchType.Branch, label: this.i18n.translate('common.branches') },
  ];
  protected readonly search = inject(DirectorySearch);

  protected readonly companies = inject(CompanyList);
  private readonly user = toSignal(inject(UserService).currentUser$);
  protected readonly ownCompanyId = computed(() => this.user()?.companyId);
  /** Asked for before their company has told its name, as it is unfolded from the start. */
  protected readonly ownColleagues = new EmployeeList((page, pageSize) => {
    const id = this.ownCompanyId();
    return id ? this.directoryService.getEngCompanyEmployees(id, page, pageSize) : NEVER;
  });

  protected handleOnSelect(type: CompanySearchType): void {
    this.search.term.set('');
    this.search.type.set(type);
  }
}
