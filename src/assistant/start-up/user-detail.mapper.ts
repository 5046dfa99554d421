import { Injectable } from '@angular/core';
import type { PermissionFeatureDTO, UserInfoDTO, UserPermissionsDTO } from '../service/records';
import { PermissionFeatureKeys, PermissionFeatureState } from '../vocabulary';

export interface AssistantUserDetail {
  assistantEnabled: boolean;
  features: PermissionFeature[];
  userInfo: AssistantUserInfo;
}

export interface AssistantUserInfo {
  name: string;
  lastName: string;
  fullName: string;
}

/** Something that the assistant can do. */
export interface PermissionFeature {
  code: PermissionFeatureKeys;
  icon: string;
  state: PermissionFeatureState;
}

const ICONS: Record<PermissionFeatureKeys, string> = {
  [PermissionFeatureKeys.BUSINESS]: 'Town',
  [PermissionFeatureKeys.TAKE_ME_TO]: 'Rocket',
  [PermissionFeatureKeys.SEQUENCES]: 'Numbers',
  [PermissionFeatureKeys.KB]: 'Data-base',
  [PermissionFeatureKeys.PROCEDURES]: 'Modules',
  [PermissionFeatureKeys.HOSPITALITY]: 'Waiter',
  [PermissionFeatureKeys.REPORT_ISSUE]: 'Error',
  [PermissionFeatureKeys.FEEDBACK]: 'Thumb-up',
  [PermissionFeatureKeys.IDEAS]: 'Light-bulb',
  [PermissionFeatureKeys.SMART_ANALYSIS]: '',
};

const NOBODY: AssistantUserInfo = { name: '', lastName: '', fullName: '' };

/** Who may not use the assistant, or whose permissions can't be read. */
export const WITHOUT_ASSISTANT: AssistantUserDetail = {
  assistantEnabled: false,
  features: [],
  userInfo: NOBODY,
};

@Injectable({ providedIn: 'root' })
export class UserDetailMapper {
  map({ assistantEnabled, features, userInfo }: UserPermissionsDTO): AssistantUserDetail {
    return {
      assistantEnabled,
      features: features?.filter(isKnown).map(toPermissionFeature) ?? [],
      userInfo: userInfo ? toUserInfo(userInfo) : NOBODY,
    };
  }
}

type KnownFeature = PermissionFeatureDTO & { code: PermissionFeatureKeys };

const isKnown = (feature: PermissionFeatureDTO): feature is KnownFeature => feature.code in ICONS;

const toPermissionFeature = ({ code, available, granted }: KnownFeature): PermissionFeature => ({
  code,
  icon: ICONS[code],
  state: toState(available, granted),
});

function toState(available: boolean, granted: boolean): PermissionFeatureState {
  if (!available) return PermissionFeatureState.COMING_SOON;
  return granted ? PermissionFeatureState.GRANTED : PermissionFeatureState.UNGRANTED;
}

function toUserInfo({ given_name, family_name }: UserInfoDTO): AssistantUserInfo {
  const name = given_name ?? '';
  const lastName = family_name ?? '';
  return { name, lastName, fullName: `${name} ${lastName}`.trim() };
}
