import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { JobRole, JobRoleCompetence } from './job-role.models';

/** Stands for a role without a picture. */
export const JOB_ROLE_PICTURE = '/assets/images/shared/job-role-default.svg';

export interface JobRoleReply {
  id: number;
  name: string;
  title: string;
  description?: string | null;
  image_url?: string | null;
  file_url?: string | null;
  competences?: JobRoleCompetence[] | null;
  learner_overall_score: number;
  favourite?: boolean;
  has_vacancy: boolean;
  vacancy_url?: string | null;
}

@Injectable({ providedIn: 'root' })
export class JobRoleMapper implements Mapper<JobRoleReply, JobRole> {
  map(reply: JobRoleReply): JobRole {
    return {
      id: reply.id,
      name: reply.name,
      title: reply.title,
      description: reply.description,
      imageUrl: reply.image_url || JOB_ROLE_PICTURE,
      fileUrl: reply.file_url,
      competences: [...(reply.competences ?? [])],
      learnerOverallScore: reply.learner_overall_score,
      favourite: reply.favourite,
      hasVacancy: reply.has_vacancy,
      vacancyUrl: reply.vacancy_url,
    };
  }
}
