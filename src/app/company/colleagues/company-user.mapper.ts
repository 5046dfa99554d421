import { Injectable } from '@angular/core';
import { Mapper, UserInfo } from '@app/core';
import { CompanyUser } from '@app/widgets';

/** The signed-in user, to stand in a list among colleagues. */
@Injectable({ providedIn: 'root' })
export class CompanyUserMapper implements Mapper<UserInfo, CompanyUser> {
  map({ id, name, jobTitle, initials, avatarUrl, companyName, chatUserId }: UserInfo): CompanyUser {
    // Where there are colleagues, users have their number at the engagement service.
    return { id: id as number, name, jobTitle, initials, avatarUrl, company: companyName, chatUserId };
  }
}
