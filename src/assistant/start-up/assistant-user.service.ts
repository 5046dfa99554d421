import { Injectable, inject } from '@angular/core';
import { catchError, firstValueFrom, map, of, switchMap, timeout } from 'rxjs';
import { MeService } from '../service/me.service';
import { PermissionFeatureKeys, PermissionFeatureState } from '../vocabulary';
import { injectAccessToken } from './access-token';
import { UserDetailMapper, WITHOUT_ASSISTANT } from './user-detail.mapper';

const WAIT_MS = 10_000;

/** What the user may do. Read once, before any element of the assistant comes alive. */
@Injectable({ providedIn: 'root' })
export class AssistantUserService {
  private readonly meService = inject(MeService);
  private readonly userDetailMapper = inject(UserDetailMapper);
  private readonly accessToken$ = injectAccessToken();
  private detail = WITHOUT_ASSISTANT;

  async initialize(): Promise<void> {
    const detail$ = this.accessToken$.pipe(
      timeout(WAIT_MS),
      switchMap(() => this.meService.getPermissionsMePermissionsGet().pipe(timeout(WAIT_MS))),
      map((reply) => this.userDetailMapper.map(reply)),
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
