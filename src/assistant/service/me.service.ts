import { Injectable } from '@angular/core';
import type { UserPermissionsDTO } from './records';
import { ServiceClient } from './service-client';

@Injectable({ providedIn: 'root' })
export class MeService extends ServiceClient {
  readonly getPermissionsMePermissionsGet = this.plainOperation<UserPermissionsDTO>(
    'getPermissionsMePermissionsGet',
    'GET',
    '/me/permissions',
  );
}
