import { Injectable } from '@angular/core';
import { Mapper, UserInfo } from '@app/core';
import { Face, RecognizedGroup, RecognizerInfo, isGroup } from './recognition.models';

/** Whom a recognition is for: a colleague, or a group with a few of its faces. */
export type ResponseUser = UserInfo & { group?: Face[] };

@Injectable({ providedIn: 'root' })
export class UserInfoToRecognizerMapper implements Mapper<UserInfo, RecognizerInfo> {
  map({ id, initials, name, jobTitle, department: company, avatarUrl }: UserInfo): RecognizerInfo {
    return { id, initials, name, jobTitle, company, avatarUrl };
  }
}

@Injectable({ providedIn: 'root' })
export class RecognizerToUserInfoMapper implements Mapper<RecognizerInfo | RecognizedGroup, ResponseUser> {
  map(user: RecognizerInfo | RecognizedGroup): ResponseUser {
    const { id, initials = '', jobTitle = '', company = '' }: Partial<RecognizerInfo> = user;
    return {
      id,
      initials,
      name: user.name,
      jobTitle,
      department: company,
      companyName: '',
      avatarUrl: user.avatarUrl,
      site: '',
      email: '',
      recognitionsCount: 0,
      reviewsCount: 0,
      remainingRecognitionsCount: 0,
      group: isGroup(user) ? user.group : undefined,
    };
  }
}
