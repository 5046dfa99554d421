import { TestBed } from '@angular/core/testing';
import { controlNamed, provideTexts } from '@app/core/testing';
import { SearchButtonComponent } from './search-button.component';
import { SEARCH_SERVICE_TOKEN } from './search-service.token';

it('opens the search', async () => {
  const openSearch = vi.fn();
  TestBed.configureTestingModule({
    providers: [provideTexts(), { provide: SEARCH_SERVICE_TOKEN, useValue: { openSearch } }],
  });
  const fixture = TestBed.createComponent(SearchButtonComponent);
  await fixture.whenStable();
  controlNamed('Search', fixture.nativeElement).click();
  expect(openSearch).toHaveBeenCalledOnce();
});
