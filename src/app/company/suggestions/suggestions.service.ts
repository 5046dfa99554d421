import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, environment } from '@app/core';
import { Observable, map } from 'rxjs';
import { Suggestion, SuggestionCategory } from './suggestion.models';

@Injectable({ providedIn: 'root' })
export class SuggestionsService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);

  getCategories(): Observable<SuggestionCategory[]> {
    const url = this.api.engagement(environment.getEngSuggestionsCategoriesApiEndpoint);
    return this.http.get<{ categories: SuggestionCategory[] }>(url).pipe(map(({ categories }) => categories));
  }

  postSuggestion({ subcategoryId, title, content, confidential, image }: Suggestion): Observable<unknown> {
    const form = new FormData();
    form.append('suggestion_category_id', String(subcategoryId));
    form.append('title', title);
    form.append('content', content);
    form.append('confidential', String(confidential));
    if (image) form.append('image', image);
    const url = this.api.engagement(environment.postEngSuggestionsApiEndpoint);
    return this.http.post(url, form, { responseType: 'text' }); // whatever it says, the suggestion has arrived
  }
}
