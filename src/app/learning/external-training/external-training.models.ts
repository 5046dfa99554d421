import { FileLink } from '@app/core';
import { Tile } from '@app/tiles';

/** Training that the learner takes elsewhere: its sessions, its documents and the learner's evidence. */
export interface ExternalTrainingDetails {
  id: number;
  title: string;
  /** With markup. */
  description: string;
  dueDate: Date | null;
  completedDate: Date | null;
  /** What the user reads. */
  status: string;
  result?: string;
  trainingType?: string;
  trainingTime?: number;
  trainingTimeUnits?: string;
  /** The instructions. */
  attachment?: FileLink | null;
  /** The supporting documents. Its address is asked for the one of the file. */
  certificate?: FileLink | null;
  /** Null rather than empty, as the bookings. */
  upcomingSessions: Tile[] | null;
  bookedSessions: Tile[] | null;
  traineeUploads: FileLink[];
  allowTraineeUpload: boolean;
}
