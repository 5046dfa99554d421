import { Injectable } from '@angular/core';
import { Mapper } from '../mapping/mapper.service';
import { ShareRecordsUser } from './user.models';

export interface ShareRecordsUserReply {
  first_name: string;
  last_name: string;
  job_title: string;
  branch_name: string;
  company_name: string;
  copy_training_url: string;
}

@Injectable({ providedIn: 'root' })
export class ShareRecordsUserMapper implements Mapper<ShareRecordsUserReply, ShareRecordsUser> {
  map(reply: ShareRecordsUserReply): ShareRecordsUser {
    return {
      firstName: reply.first_name,
      lastName: reply.last_name,
      jobTitle: reply.job_title,
      branchName: reply.branch_name,
      companyName: reply.company_name,
      copyTrainingUrl: reply.copy_training_url,
    };
  }
}
