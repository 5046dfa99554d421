import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';
import { EvaluationDrawerRequest, EvaluationRole } from './evaluations.models';

/** The way from the answers of an evaluation back to the evaluation itself. */
@Injectable({ providedIn: 'root' })
export class EvaluationDrawerService {
  /** Reaches the drawer that is there at that moment; nothing is kept for later. */
  readonly evaluationsDrawerToggled = new Subject<EvaluationDrawerRequest>();

  openDrawer(id: number, type: EvaluationRole): void {
    this.evaluationsDrawerToggled.next({ id, type });
  }
}
