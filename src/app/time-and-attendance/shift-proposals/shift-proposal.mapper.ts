import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { ShiftProposalStatus } from '../kiv-staff-types';

/** A shift that the employee is asked to take. */
export interface ShiftProposal {
  id: number;
  /** The employee's own record of the proposal, which holds the answer. */
  idStaffProposal: number;
  businessUnit: string | null;
  businessUnitAddress: string | null;
  requestShiftDate?: string | null;
  businessDate: string;
  shiftStartDate: string;
  shiftEndDate: string;
  expirationDate: string;
  expirationDateUTC: string;
  job: string;
  jobAbbreviation: string | null;
  jobColor: string | null;
  comments: string | null;
  status: ShiftProposalStatus;
  statusProposalEmployee: ShiftProposalStatus;
  creationUser?: string;
}

export interface ShiftProposalReply {
  Id: number;
  IdStaffProposal: number;
  Center?: string | null;
  CenterAddress?: string | null;
  RequestDate?: string | null;
  BusinessDate: string;
  ShiftStartDate: string;
  ShiftEndDate: string;
  ExpirationDate: string;
  ExpirationDateUTC: string;
  Workstation: string;
  WorkstationAbbreviation?: string | null;
  WorkstationColor?: string | null;
  RequestComment?: string | null;
  StateProposal: ShiftProposalStatus;
  StateProposalEmployee: ShiftProposalStatus;
  CreationUserName?: string | null;
  CreationUser?: string | null;
}

@Injectable({ providedIn: 'root' })
export class ShiftProposalMapper implements Mapper<ShiftProposalReply, ShiftProposal> {
  map(reply: ShiftProposalReply): ShiftProposal {
    return {
      id: reply.Id,
      idStaffProposal: reply.IdStaffProposal,
      businessUnit: reply.Center ?? null,
      businessUnitAddress: reply.CenterAddress ?? null,
      requestShiftDate: reply.RequestDate,
      businessDate: reply.BusinessDate,
      shiftStartDate: reply.ShiftStartDate,
      shiftEndDate: reply.ShiftEndDate,
      expirationDate: reply.ExpirationDate,
      expirationDateUTC: reply.ExpirationDateUTC,
      job: reply.Workstation,
      jobAbbreviation: reply.WorkstationAbbreviation ?? null,
      jobColor: reply.WorkstationColor ?? null,
      comments: reply.RequestComment ?? null,
      status: reply.StateProposal,
      statusProposalEmployee: reply.StateProposalEmployee,
      creationUser: reply.CreationUserName || reply.CreationUser || undefined,
    };
  }
}
