import { CdkDrag, CdkDragDrop, CdkDropList, moveItemInArray } from '@angular/cdk/drag-drop';
import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  afterRenderEffect,
  computed,
  inject,
  input,
  viewChild,
} from '@angular/core';
import { CaptionPipe, I18nPipe, SessionOverError, searchList } from '@app/core';
import { OrvelModalService } from '@app/ui';
import { ButtonComponent, OrvelIconButtonComponent, OrvelIconComponent } from '@app/ui/components';
import { InfoPanelComponent } from '@app/widgets/components';
import { Observable, forkJoin, map, of, switchMap } from 'rxjs';
import { AccordionContentDirective } from '../accordion/accordion-content.directive';
import { AccordionHeaderDirective } from '../accordion/accordion-header.directive';
import { AccordionItemComponent } from '../accordion/accordion-item.component';
import { CustomAccordionComponent } from '../accordion/custom-accordion.component';
import { DragDelayDirective } from '../accordion/drag-delay.directive';
import { GoalItem } from '../goal.models';
import { GoalService } from '../goal.service';
import { Change, OpenGoal } from '../open-goal';
import { AddEditObjectiveModalComponent } from './add-edit-objective-modal.component';
import { AddEditTaskModalComponent } from './add-edit-task-modal.component';
import { GoalItemData } from './goal-item-form.component';
import { GoalItems, StoredItem, objectivesOf, tasksOf } from './goal-items';

/** What becomes of a typed item that can't be sent. */
type IfLost = Pick<Change<unknown>, 'onFailure' | 'text'>;

const FORMS = { objective: AddEditObjectiveModalComponent, task: AddEditTaskModalComponent };

/** What the goal consists of, for the user to write and put in order until it is signed off and locked. */
@Component({
  selector: 'orvel-goal-document',
  imports: [
    AccordionContentDirective,
    AccordionHeaderDirective,
    AccordionItemComponent,
    ButtonComponent,
    CaptionPipe,
    CdkDrag,
    CdkDropList,
    CustomAccordionComponent,
    DragDelayDirective,
    I18nPipe,
    InfoPanelComponent,
    NgTemplateOutlet,
    OrvelIconButtonComponent,
    OrvelIconComponent,
  ],
  templateUrl: './goal-document.component.html',
  styleUrls: ['../tasks.scss', './goal-document.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class GoalDocumentComponent {
  private readonly goalService = inject(GoalService);
  private readonly injector = inject(Injector);
  private readonly modalService = inject(OrvelModalService);

  readonly goal = input.required<OpenGoal>();

  protected readonly details = computed(() => this.goal().value()!);
  protected readonly objectives = computed(() => objectivesOf(this.goal().id(), this.goalService));
  private readonly errors = viewChild.required<ElementRef<HTMLElement>>('errors');

  constructor() {
    // On a phone, the button that has led to them stands a screen above.
    afterRenderEffect(() => {
      if (this.goal().weightErrors().length) this.errors().nativeElement.scrollIntoView({ block: 'center' });
    });
  }

  protected tasksOf(objectiveId: number): GoalItems {
    return tasksOf(this.goal().id(), objectiveId, this.goalService);
  }

  protected add(items: GoalItems): void {
    const former = items.read(this.details());
    this.ask(items, (item, ifLost) => {
      const { known$, find } = searchList(this.getStored(items), ({ title }) => title === item.title, former);
      // What an earlier try has stored may have been corrected in the dialog since.
      const correct = (stored?: StoredItem) =>
        !stored || isSame(stored, item)
          ? of(stored)
          : items.update({ id: stored.id, ...item }, former.length);
      this.change(items, items.add(item, former.length), {
        failure: `goal.error.add-${items.kind}`,
        search: { known$, find: (known) => find(known).pipe(switchMap(correct)) },
        apply: (list, added) => [...list, added],
        onSuccess: () => this.goal().weightErrors.set([]),
        ...ifLost,
      });
    });
  }

  protected edit(items: GoalItems, item: StoredItem): void {
    const position = items.read(this.details()).indexOf(item);
    const edit = (texts: GoalItem, ifLost: IfLost) =>
      this.change(items, items.update({ id: item.id, ...texts }, position), {
        failure: `goal.error.edit-${items.kind}`,
        search: {
          find: () =>
            this.getStored(items).pipe(
              map((list) => list.find((stored) => stored.id === item.id && isSame(stored, texts))),
            ),
        },
        apply: (list, changed) => list.map((other) => (other.id === changed.id ? changed : other)),
        onSuccess: () => this.goal().weightErrors.set([]),
        ...ifLost,
      });
    this.ask(items, edit, item);
  }

  /** The pressed button goes with the item, so the list's last one takes the focus. */
  protected delete(items: GoalItems, item: StoredItem, addButton: HTMLElement): void {
    this.modalService.confirm('goal-item-delete').subscribe(() =>
      this.change(items, items.delete(item), {
        failure: `goal.error.delete-${items.kind}`,
        search: {
          find: () =>
            this.getStored(items).pipe(map((list) => !list.some(({ id }) => id === item.id) || undefined)),
        },
        apply: (list) => list.filter(({ id }) => id !== item.id),
        onSuccess: () => {
          this.goal().weightErrors.set([]);
          addButton.querySelector('button')?.focus();
        },
      }),
    );
  }

  protected drop(items: GoalItems, { previousIndex, currentIndex }: CdkDragDrop<unknown>): void {
    this.move(items, previousIndex, currentIndex);
  }

  protected moveByKey(items: GoalItems, from: number, to: number, event: Event): void {
    event.preventDefault(); // it would scroll the page
    this.move(items, from, to);
    // Browsers take the focus from what changes its place.
    const button = event.target as HTMLElement;
    afterNextRender(() => button.focus(), { injector: this.injector });
  }

  /** The service keeps a place for each item, so all of them are sent. */
  private move(items: GoalItems, from: number, to: number): void {
    const former = items.read(this.details());
    const list = [...former];
    if (from === to || !list[to] || this.goal().isChanging()) return;
    moveItemInArray(list, from, to);
    const show = (order: StoredItem[]) =>
      this.goal().value.update((goal) => (goal?.id === items.goalId ? items.write(goal, order) : goal));
    show(list);
    this.change(items, forkJoin(list.map((item, position) => items.update(item, position))), {
      failure: 'common.error',
      apply: (_, stored) => stored,
      onFailure: () => {
        show(former);
        this.goal().reload(); // some may have been stored in their new places
      },
    });
  }

  /** After a failure the dialog opens again with what was typed, also when the page shows another goal by then. */
  private ask(items: GoalItems, send: (typed: GoalItem, ifLost: IfLost) => void, item?: StoredItem): void {
    // The keyboard reaches the page also while it waits, and what is typed then could not be sent.
    if (this.goal().isChanging()) return;
    const { weightingEnabled } = this.details();
    const existingTitles = items.read(this.details()).map(({ title }) => title);
    const open = (typed?: GoalItem) => {
      const data: GoalItemData = { existingTitles, weightingEnabled, item, typed };
      this.modalService.open<GoalItem>(FORMS[items.kind], data).afterClosed$.subscribe(({ data: texts }) => {
        if (texts) {
          const text = `${texts.title}\n\n${texts.description}`;
          const onFailure = (error: unknown) => {
            if (!(error instanceof SessionOverError)) return open(texts);
            // A dialog would be too late to keep it.
            void this.modalService.handBack({ title: 'common.not-sent-yet', text });
          };
          send(texts, { text, onFailure });
        } else if (typed) this.goal().reload(); // it may have been stored all the same
      });
    };
    open();
  }

  private getStored(items: GoalItems): Observable<StoredItem[]> {
    return this.goalService.getGoalById(items.goalId).pipe(map((goal) => items.read(goal)));
  }

  /** Whatever the user changes has to be signed off anew. */
  private change<Answer>(
    items: GoalItems,
    request$: Observable<Answer>,
    { apply, ...ending }: Change<Answer, StoredItem[]>,
  ): void {
    this.goal().change(request$, {
      ...ending,
      goalId: items.goalId,
      apply: (goal, answer) => ({
        ...items.write(goal, apply(items.read(goal), answer)),
        signedOffByTrainee: false,
      }),
    });
  }
}

const isSame = (item: GoalItem, other: GoalItem) =>
  item.title === other.title && item.description === other.description && item.weight === other.weight;
