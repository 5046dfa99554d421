import { FileLink, RemovableFile } from '@app/core';
import { ComplianceLocation, ItemStatus, TileDetailType } from '@app/tiles';
import { BadgeType, ButtonStyle } from '@app/ui';

/** What the details drawer shows of an item. What is missing has no place there. */
export interface LearningItemDetails {
  id: number;
  type: string;
  title: string;
  header: {
    typeLabel: string;
    typeIcon?: string;
    isFavourite?: boolean | null;
    status?: ItemStatus | null;
    isOverdue?: boolean;
  };
  badge?: StatusBadge;
  details: { dueDate?: Date | null };
  description?: string | null;
  downloads: { files: FileLink[] | null; label?: string };
  tags?: string[] | null;
  isCompleted?: boolean;
  allowLearnerRating?: boolean;
  /** 0 to 1. */
  learnerSelfRating?: number | null;
  allowTraineeUpload?: boolean;
  traineeUploads?: RemovableFile[];
  qrCodeUrl?: string | null;
  launchUrl?: string | null;
  /** The list that the item was opened from. */
  assignmentCategory?: string;
  complianceLocations?: ComplianceLocation[];
}

export interface StatusBadge {
  type: BadgeType;
  label: string;
  isCompleted: boolean;
  isIncomplete: boolean;
}

/** Buttons with a task of their own. All others launch the item. */
export enum LearningItemActionType {
  CompetenceQrButton = 'competenceQrButton',
  CompetenceSubmitButton = 'competenceSubmitButton',
}

export interface LearningItemActionButton {
  label: string;
  style: ButtonStyle;
  icon?: string;
  type?: LearningItemActionType;
}

export const learningItemActionButtons: Readonly<Record<string, LearningItemActionButton[] | undefined>> = {
  [TileDetailType.Module]: [{ label: 'learning.details.module', style: 'primary' }],
  [TileDetailType.Competence]: [
    {
      label: 'common.show-qr-label',
      style: 'secondary',
      icon: 'qr',
      type: LearningItemActionType.CompetenceQrButton,
    },
    { label: 'common.submit', style: 'primary', type: LearningItemActionType.CompetenceSubmitButton },
  ],
};

export interface CompetenceSubmitPayload {
  /** Above 0, at most 1. */
  rating?: number;
  /** All that are chosen, also those of an earlier attempt. */
  uploadedFiles?: File[] | null;
}
