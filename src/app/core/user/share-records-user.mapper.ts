import { Injectable } from '@angular/core';
import { Mapper } from '../mapping/mapper.service';
import { ShareRecordsUser } from './user.models';
import { ShareRecordsUserReply } from './user.replies';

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
