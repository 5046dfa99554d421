import { Injectable } from '@angular/core';
import { Mapper } from '../mapping/mapper.service';
import { UserInfo } from './user.models';

/** An entry of the list of colleagues. */
interface Colleague {
  id: number | string;
  name: string;
  jobTitle?: string | null;
  company?: string | null;
  avatarUrl: string;
  initials: string;
}

@Injectable({ providedIn: 'root' })
export class ColleagueUserInfoMapper implements Mapper<Colleague, UserInfo> {
  map({ id, name, jobTitle, company, avatarUrl, initials }: Colleague): UserInfo {
    return {
      id,
      name,
      avatarUrl,
      initials,
      jobTitle: jobTitle ?? '',
      department: company ?? '',
      companyName: company ?? '',
      site: '',
      email: '',
      recognitionsCount: 0,
      reviewsCount: 0,
      remainingRecognitionsCount: 0,
    };
  }
}
