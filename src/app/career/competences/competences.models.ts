import { ItemStatus } from '@app/tiles';

export interface CompetenceFile {
  name: string;
  url: string;
}

/** Evidence that the employee has given. */
export interface CompetenceUpload extends CompetenceFile {
  id: number;
}

export interface CompetenceDetails {
  id: number;
  title: string;
  description?: string | null;
  dueDate: Date | null;
  status?: ItemStatus;
  /** Also when it is completed. */
  isOverdue: boolean;
  isCompleted: boolean;
  supportingDocuments: CompetenceFile[];
  managerSupportDocument?: CompetenceFile;
  allowTraineeUpload?: boolean;
  traineeUploads: CompetenceUpload[];
  allowLearnerRating?: boolean;
  /** 0 to 1. */
  learnerSelfRating?: number | null;
  type: string;
  isFavourite?: boolean;
  qrCodeUrl?: string | null;
  tags?: string[];
}
