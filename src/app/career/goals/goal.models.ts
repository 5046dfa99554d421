import { FileLink } from '@app/core';
import { ItemStatus } from '@app/tiles';

/** What somebody wants to reach. It has objectives until its document is locked, and check-ins from then on. */
export interface GoalDetails {
  id: number;
  title: string;
  dueDate?: Date;
  status: GoalStatus;
  /** 0 to 100. */
  completedPercentage: number;
  guidanceDocument?: GoalDocument;
  reviewerId?: number;
  reviewers: GoalReviewer[];
  signedOffByTrainee: boolean;
  signedOffByManager: boolean;
  weightingEnabled: boolean;
  objectives?: GoalObjective[];
  checkins?: GoalCheckin[];
}

/** Its value is a `LearningStatus`. */
export type GoalStatus = ItemStatus;

export type GoalDocument = FileLink;

export interface GoalReviewer {
  id: number;
  name: string;
}

/** What people write of an objective or a task. */
export interface GoalItem {
  title: string;
  description: string;
  /** Its part of the goal or of the objective, in percent. */
  weight: number;
}

export interface GoalObjective extends GoalItem {
  id: number;
  tasks: GoalTask[];
  /** Known within a check-in. */
  completedPercentage?: number;
}

export interface GoalTask extends GoalItem {
  id: number;
  /** How far it is at the check-in, in percent. */
  value: number;
}

/** A period after which people say how far they are. */
export interface GoalCheckin {
  id: number;
  title: string;
  isLocked: boolean;
  objectives: GoalObjective[];
}

/** One of the answers to how far a task is. */
export interface GoalCheckinValue {
  id: number;
  title: string;
  value: number;
}
