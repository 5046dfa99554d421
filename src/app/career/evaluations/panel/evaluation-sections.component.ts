import {
  ChangeDetectionStrategy,
  Component,
  computed,
  input,
  linkedSignal,
  viewChildren,
} from '@angular/core';
import { I18nPipe } from '@app/core';
import { EvaluationRole } from '@app/surveys';
import { AccordionComponent, SkeletonComponent } from '@app/ui/components';
import { PagedList } from '@app/widgets';
import { EvaluationDetails } from '../evaluations.models';
import { EvaluationListComponent } from './evaluation-list.component';

/** What still waits for the manager, and what has been sent to colleagues. At most one of the two is unfolded. */
@Component({
  selector: 'orvel-evaluation-sections',
  imports: [AccordionComponent, EvaluationListComponent, I18nPipe, SkeletonComponent],
  template: `
    @if (isReady()) {
      @for (section of sections(); track section.heading) {
        <orvel-accordion
          [title]="section.heading | i18n"
          [elementsCount]="section.list.value() && section.list.totalCount()"
          [isOpen]="section.isOpen"
          [hasError]="section.list.hasFailed()"
          (accordionOpened)="closeOthers($index)"
        >
          <orvel-evaluation-list [of]="section.list" [role]="role()" />
        </orvel-accordion>
      }
    } @else {
      <orvel-skeleton />
    }
  `,
  styleUrl: './rows.scss',
  styles: `
    orvel-accordion {
      --orvel-accordion-inset: 16px;
    }

    orvel-evaluation-list {
      border-top: 1px solid var(--orvel-border-color);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EvaluationSectionsComponent {
  readonly waiting = input.required<PagedList<EvaluationDetails>>();
  readonly sent = input.required<PagedList<EvaluationDetails>>();
  readonly role = input.required<EvaluationRole>();

  private readonly accordions = viewChildren(AccordionComponent);

  /** Once both services have answered for the first time: only then it is known which section begins unfolded. */
  protected readonly isReady = linkedSignal<boolean, boolean>({
    source: () => [this.waiting(), this.sent()].every((list) => list.value() ?? list.hasFailed()),
    computation: (isAnswered, previous) => isAnswered || !!previous?.value,
  });
  protected readonly sections = computed(() => {
    const isManager = this.role() === EvaluationRole.Manager;
    const heading = isManager ? 'evaluation.to-review' : 'evaluation.to-be-sent';
    return [
      { heading, list: this.waiting(), isOpen: false },
      { heading: 'common.sent', list: this.sent(), isOpen: !isManager && this.waiting().isEmpty() },
    ].filter(({ list }) => list.value()?.length !== 0);
  });

  protected closeOthers(index: number): void {
    for (const [other, accordion] of this.accordions().entries()) if (other !== index) accordion.close();
  }
}
