import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';

export enum ApplicationStatus {
  Enabled = 'Enabled',
  Disabled = 'Disabled',
}

export interface UserApplicationReply {
  code: string;
  name: string;
  status: ApplicationStatus;
  url: string;
}

/** Another application that the user's account opens. */
export interface SwitcherProduct {
  code: string;
  name: string;
  enabled: boolean;
  icon: string;
  colorClass: string;
  url: string;
}

/** The others take the colour of the house. */
const CODES_WITH_COLOR = ['engagement', 'tellar', 'zuno'];

@Injectable({ providedIn: 'root' })
export class SwitcherProductMapper implements Mapper<UserApplicationReply, SwitcherProduct> {
  map({ code, name, status, url }: UserApplicationReply): SwitcherProduct {
    return {
      code,
      name,
      enabled: status === ApplicationStatus.Enabled,
      icon: code === 'orvel_os' ? 'orvelos' : code,
      colorClass: CODES_WITH_COLOR.includes(code) ? code : 'orvel',
      url,
    };
  }
}
