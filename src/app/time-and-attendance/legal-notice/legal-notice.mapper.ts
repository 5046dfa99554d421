import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';

/** The texts of the time-and-attendance product, with markup, and which notice the user is asked to accept. */
export interface LegalNotice {
  warningOrvelId?: number | string | null;
  warningOperatorId?: number | string | null;
  termsUse: string;
  privacyPolicy: string;
  legalWarning?: string | null;
}

export interface LegalNoticeReply {
  LegalWarningOrvelId?: number | string | null;
  LegalWarningOperatorId?: number | string | null;
  TermsUse: string;
  PrivacyPolicy: string;
  LegalWarning?: string | null;
}

@Injectable({ providedIn: 'root' })
export class LegalNoticeMapper implements Mapper<LegalNoticeReply, LegalNotice> {
  map(reply: LegalNoticeReply): LegalNotice {
    return {
      warningOrvelId: reply.LegalWarningOrvelId,
      warningOperatorId: reply.LegalWarningOperatorId,
      termsUse: reply.TermsUse,
      privacyPolicy: reply.PrivacyPolicy,
      legalWarning: reply.LegalWarning,
    };
  }
}
