/*
 * Turns one colleague of a reply into the form that is shown, adding a full name, initials and a
 * flag to the fields that toModel converts.
 */
import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { ReplyOf, toModel } from '../reply-of';

interface ColleagueRecord {
  id: number;
  name?: string | null;
  surname?: string | null;
  image?: string | null;
  shiftStart?: string | null;
  shiftEnd?: string | null;
}

/** Someone who works the same shift. The operator may keep the names to itself. */
export interface Colleague extends ColleagueRecord {
  fullName: string;
  hasName: boolean;
  initials: string;
}

export type ColleagueReply = ReplyOf<ColleagueRecord>;

@Injectable({ providedIn: 'root' })
export class ColleagueMapper implements Mapper<ColleagueReply, Colleague> {
  map(reply: ColleagueReply): Colleague {
    const { Name: name, Surname: surname } = reply;
    // Both parts are needed, and an empty text counts as missing: "Ana" without a surname gives no
    // full name but still the initial "A".
    const hasName = !!name && !!surname;
    return {
      ...toModel(reply),
      fullName: hasName ? `${name} ${surname}` : '',
      hasName,
      initials: (name?.charAt(0) ?? '') + (surname?.charAt(0) ?? ''),
    };
  }
}
