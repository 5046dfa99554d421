import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelActionButtonComponent } from '../buttons/orvel-action-button.component';
import { SEARCH_SERVICE_TOKEN } from './search-service.token';

@Component({
  selector: 'orvel-search-button',
  imports: [I18nPipe, OrvelActionButtonComponent],
  template: `
    <orvel-action-button
      icon="search"
      size="l"
      [aria-label]="'common.search' | i18n"
      (onClick)="openSearch()"
    />
  `,
  styles: ':host { display: inline-flex; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SearchButtonComponent {
  private readonly searchService = inject(SEARCH_SERVICE_TOKEN);

  protected openSearch(): void {
    this.searchService.openSearch();
  }
}
