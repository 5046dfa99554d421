import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';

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

/** The same fields, each with a capital first letter. */
export type KivUserDataReply = { [Field in keyof KivUserData as Capitalize<Field>]: KivUserData[Field] };

@Injectable({ providedIn: 'root' })
export class KivUserDataMapper implements Mapper<KivUserDataReply, KivUserData> {
  map(reply: KivUserDataReply): KivUserData {
    return {
      id: reply.Id,
      image: reply.Image,
      firstName: reply.FirstName,
      lastName: reply.LastName,
      secondLastName: reply.SecondLastName,
      email: reply.Email,
      birthdate: reply.Birthdate,
      pin: reply.Pin,
      unitId: reply.UnitId,
      unitName: reply.UnitName,
      legalWarning: reply.LegalWarning,
      advanceExternalCode: reply.AdvanceExternalCode,
      hasteeCompanyId: reply.HasteeCompanyId,
      encodedAdvanceExternalCode: reply.EncodedAdvanceExternalCode,
    };
  }
}
