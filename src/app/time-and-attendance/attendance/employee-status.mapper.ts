/*
 * Translates the service's answer about an employee into the app's model. Flat fields and the
 * lists to choose from go through `toModel`; clock-ins have lists of their own and are left to
 * `AttendanceControlMapper`.
 */
import { Injectable, inject } from '@angular/core';
import { Mapper } from '@app/core';
import { AvailableActions } from '../kiv-staff-types';
import { ReplyOf, toModel } from '../reply-of';
import {
  AttendanceControl,
  AttendanceControlMapper,
  AttendanceControlReply,
} from './attendance-control.mapper';

/** A line of one of the lists to choose from. */
export interface ListItem {
  id: number;
  text: string;
  abbreviation?: string | null;
}

interface ClockingState {
  id: number;
  unitId: number;
  /** In the service's spelling. */
  employee?: object | null;
  clockinQr?: boolean;
  clockinRemote?: boolean;
}

/** Whether the employee is working, and what can be done about it now. */
export interface EmployeeStatus extends ClockingState {
  availableActionsList: AvailableActions[] | null;
  quizQuestions: ListItem[] | null;
  availableJobs?: ListItem[];
  availableBreaks?: ListItem[];
  availableUnits?: ListItem[];
  locations?: ListItem[];
  attendanceControl?: AttendanceControl[];
}

type ListItemReplies = ReplyOf<ListItem>[] | null;

/**
 * The actions have the same type on both sides, as they are plain values: only the key of their
 * list changes. The other lists hold replies that need mapping.
 */
export type EmployeeStatusReply = ReplyOf<ClockingState> & {
  AvailableActionsList?: AvailableActions[] | null;
  QuizQuestions?: ListItemReplies;
  AvailableJobs?: ListItemReplies;
  AvailableBreaks?: ListItemReplies;
  AvailableUnits?: ListItemReplies;
  Locations?: ListItemReplies;
  AttendanceControl?: AttendanceControlReply[] | null;
};

@Injectable({ providedIn: 'root' })
export class EmployeeStatusMapper implements Mapper<EmployeeStatusReply, EmployeeStatus> {
  private readonly attendanceControlMapper = inject(AttendanceControlMapper);

  /**
   * Absent lists end up in two ways. Actions and questions become null, the others undefined, even
   * where the reply says null, because `?.` gives undefined for both. An empty list stays an empty
   * list, so "none to choose from" can still be told from "not sent".
   */
  map(reply: EmployeeStatusReply): EmployeeStatus {
    return {
      ...toModel(reply),
      availableActionsList: reply.AvailableActionsList ?? null,
      quizQuestions: reply.QuizQuestions?.map(toModel) ?? null,
      availableJobs: reply.AvailableJobs?.map(toModel),
      availableBreaks: reply.AvailableBreaks?.map(toModel),
      availableUnits: reply.AvailableUnits?.map(toModel),
      locations: reply.Locations?.map(toModel),
      attendanceControl: reply.AttendanceControl?.map((entry) => this.attendanceControlMapper.map(entry)),
    };
  }
}
