import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { ReplyOf, toModel } from '../reply-of';

/** The user at the time-and-attendance service. */
export interface KivUserData {
  id: number;
  image?: string | null;
  firstName: string;
  lastName: string;
  secondLastName?: string | null;
  email: string;
  birthdate?: string | null;
  pin?: string | null;
  unitId: number;
  unitName: string;
  /** Whether the user has accepted the legal notice. */
  legalWarning?: boolean;
  advanceExternalCode?: string | null;
  hasteeCompanyId?: string | null;
  encodedAdvanceExternalCode?: string | null;
}

@Injectable({ providedIn: 'root' })
export class KivUserDataMapper implements Mapper<ReplyOf<KivUserData>, KivUserData> {
  map(reply: ReplyOf<KivUserData>): KivUserData {
    return toModel(reply);
  }
}
