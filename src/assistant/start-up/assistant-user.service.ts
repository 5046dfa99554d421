import { Injectable, inject } from '@angular/core';
import { catchError, firstValueFrom, of, switchMap, timeout } from 'rxjs';
import { PermissionFeatureKeys, PermissionFeatureState } from '../vocabulary';
import { injectAccessToken } from './access-token';
import { AssistantApiService } from './assistant-api.service';
import { WITHOUT_ASSISTANT } from './user-detail.mapper';

const WAIT_MS = 10_000;

/** What the user may do. Read once, before any element of the assistant comes alive. */
@Injectable({ providedIn: 'root' })
export class AssistantUserService {
  private readonly apiService = inject(AssistantApiService);
  private readonly accessToken$ = injectAccessToken();
  private detail = WITHOUT_ASSISTANT;

  async initialize(): Promise<void> {
    const detail$ = this.accessToken$.pipe(
      timeout(WAIT_MS),
      switchMap(() => this.apiService.getAssistantUserDetail().pipe(timeout(WAIT_MS))),
      catchError((error: unknown) => {
        console.error('Error checking permissions: No Authenticated', error);
        return of(WITHOUT_ASSISTANT);
      }),
    );
    this.detail = await firstValueFrom(detail$);
  }

  get hasPermissions() {
    return this.detail.assistantEnabled;
  }

  get hasSmartAssistant() {
    const isGranted = this.features.some(
      ({ code, state }) =>
        code === PermissionFeatureKeys.SMART_ANALYSIS && state === PermissionFeatureState.GRANTED,
    );
    return this.hasPermissions && isGranted;
  }

  get features() {
    return this.detail.features;
  }

  get userInfo() {
    return this.detail.userInfo;
  }
}
