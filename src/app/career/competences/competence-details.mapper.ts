import { Injectable } from '@angular/core';
import { FileReply, Mapper, isBeforeToday, readDay, toFileLink, toRemovableFile } from '@app/core';
import { ItemStatus, isCompletedStatus } from '@app/tiles';
import { CompetenceDetails } from './competences.models';

export interface CompetenceReply {
  id: number;
  title: string;
  description?: string | null;
  due_date?: string | null;
  status?: ItemStatus | null;
  supporting_document_url?: string | null;
  supporting_document_filename?: string | null;
  standard_competence_attachments?: FileReply[] | null;
  allow_trainee_upload?: boolean;
  trainee_uploads?: (FileReply & { id: number })[] | null;
  allow_learner_rating?: boolean;
  learner_self_rating?: number | null;
  resource_type: string;
  favourite?: boolean;
  qr_code_url?: string | null;
  tags?: string[];
}

@Injectable({ providedIn: 'root' })
export class CompetenceDetailsMapper implements Mapper<CompetenceReply, CompetenceDetails> {
  map(reply: CompetenceReply): CompetenceDetails {
    const { supporting_document_filename: name, supporting_document_url: url } = reply;
    const dueDate = readDay(reply.due_date);
    return {
      id: reply.id,
      title: reply.title,
      description: reply.description,
      dueDate,
      status: reply.status ?? undefined,
      isOverdue: isBeforeToday(dueDate),
      isCompleted: isCompletedStatus(reply.status),
      supportingDocuments: (reply.standard_competence_attachments ?? []).map(toFileLink),
      managerSupportDocument: name && url ? { name, url } : undefined,
      allowTraineeUpload: reply.allow_trainee_upload,
      traineeUploads: (reply.trainee_uploads ?? []).map(toRemovableFile),
      allowLearnerRating: reply.allow_learner_rating,
      learnerSelfRating: reply.learner_self_rating,
      type: reply.resource_type,
      isFavourite: reply.favourite,
      qrCodeUrl: reply.qr_code_url,
      tags: reply.tags,
    };
  }
}
