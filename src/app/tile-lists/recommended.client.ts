import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, SettingsService, environment } from '@app/core';
import { LearningItemReply } from '@app/tiles';
import { Observable, of } from 'rxjs';

@Injectable({ providedIn: 'root' })
export class RecommendedClient {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly settingsService = inject(SettingsService);

  getRecommended(): Observable<LearningItemReply[]> {
    if (!this.settingsService.isSettingEnabled('zuno')) return of([]);
    return this.http.get<LearningItemReply[]>(this.api.learning(environment.recommendedApiEndpoint));
  }
}
