import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { OrvelDatePipe } from '@app/core';
import { EvaluationRole } from '@app/surveys';
import { AvatarComponent, OrvelIconComponent } from '@app/ui/components';
import { EvaluationsService } from '../evaluations.service';
import { EvaluationResultComponent } from './evaluation-result.component';

/** An evaluation in a few lines, or a colleague to evaluate. With an `id` a tap opens the evaluation. */
@Component({
  selector: 'orvel-evaluations-info',
  imports: [AvatarComponent, EvaluationResultComponent, NgTemplateOutlet, OrvelDatePipe, OrvelIconComponent],
  templateUrl: './evaluations-info.component.html',
  styleUrl: './evaluations-info.component.scss',
  host: { '[attr.title]': 'null' }, // or the browser shows it as a hint everywhere
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EvaluationsInfoComponent {
  private readonly evaluationsService = inject(EvaluationsService);

  readonly id = input<number>();
  /** What the user has to do with it. */
  readonly type = input(EvaluationRole.Evaluated);
  readonly title = input<string>();
  readonly result = input<string>();
  readonly startDate = input<Date | null>();
  readonly endDate = input<Date | null>();
  readonly avatarUrl = input<string>();
  readonly avatarInitials = input<string>();
  /** Stands before the name of the colleague whom it is about. */
  readonly evaluatorName = input<string>();
  readonly name = input<string>();
  readonly jobTitle = input<string>();
  readonly companyName = input<string>();

  protected open(id: number): void {
    this.evaluationsService.openDrawer(id, this.type());
  }
}
