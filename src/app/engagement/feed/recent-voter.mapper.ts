import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { RecentVoter } from './feed.models';
import { RecentVoterReply } from './feed.replies';

@Injectable({ providedIn: 'root' })
export class RecentVoterMapper implements Mapper<RecentVoterReply, RecentVoter> {
  map(reply: RecentVoterReply): RecentVoter {
    return { id: reply.id, fullName: reply.full_name };
  }
}
