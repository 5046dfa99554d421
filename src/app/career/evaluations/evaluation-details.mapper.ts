import { Injectable, inject } from '@angular/core';
import { Mapper, readDate } from '@app/core';
import { EmployeeMapper, EmployeeReply } from '@app/widgets';
import {
  EvaluationBlock,
  EvaluationDetails,
  EvaluationPeriod,
  EvaluationSummary,
} from './evaluations.models';

export interface EvaluationPeriodReply {
  id: number;
  start_date: string;
  end_date: string;
}

export interface EvaluationSummaryReply {
  id: number;
  name: string;
  score?: number | null;
  result?: string | null;
  period: EvaluationPeriodReply;
}

export interface EvaluationReply extends EvaluationSummaryReply {
  employee?: EmployeeReply | null;
  evaluator?: EmployeeReply | null;
  manager?: EmployeeReply | null;
  blocks?: EvaluationBlock[] | null;
  can_edit?: boolean | null;
  first_block_id: number;
  notes?: { created_at: string; message: string; employee?: EmployeeReply | null }[] | null;
}

@Injectable({ providedIn: 'root' })
export class EvaluationDetailsMapper implements Mapper<EvaluationReply, EvaluationDetails> {
  private readonly employeeMapper = inject(EmployeeMapper);

  map(reply: EvaluationReply): EvaluationDetails {
    return {
      ...toEvaluationSummary(reply),
      employee: this.mapEmployee(reply.employee),
      evaluator: this.mapEmployee(reply.evaluator) ?? null,
      manager: this.mapEmployee(reply.manager) ?? null,
      blocks: reply.blocks ?? [],
      canEdit: !!reply.can_edit,
      firstBlockId: reply.first_block_id,
      notes: (reply.notes ?? []).map(({ created_at: createdAt, employee, message }) => ({
        createdAt: readDate(createdAt),
        message,
        employee: this.mapEmployee(employee),
      })),
    };
  }

  private mapEmployee(reply?: EmployeeReply | null) {
    return reply ? this.employeeMapper.map(reply) : undefined;
  }
}

export const toEvaluationSummary = (reply: EvaluationSummaryReply): EvaluationSummary => ({
  id: reply.id,
  name: reply.name,
  score: reply.score,
  result: reply.result ?? '',
  period: toEvaluationPeriod(reply.period),
});

export const toEvaluationPeriod = (reply: EvaluationPeriodReply): EvaluationPeriod => ({
  id: reply.id,
  startDate: readDate(reply.start_date),
  endDate: readDate(reply.end_date),
});
