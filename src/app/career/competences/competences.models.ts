import { FileLink, RemovableFile } from '@app/core';
import { ItemStatus } from '@app/tiles';

export interface CompetenceDetails {
  id: number;
  title: string;
  description?: string | null;
  dueDate: Date | null;
  status?: ItemStatus;
  /** Also when it is completed. */
  isOverdue: boolean;
  isCompleted: boolean;
  supportingDocuments: FileLink[];
  managerSupportDocument?: FileLink;
  allowTraineeUpload?: boolean;
  /** Evidence that the employee has given. */
  traineeUploads: RemovableFile[];
  allowLearnerRating?: boolean;
  /** 0 to 1. */
  learnerSelfRating?: number | null;
  type: string;
  isFavourite?: boolean;
  qrCodeUrl?: string | null;
  tags?: string[];
}
