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
import { CaptionPipe, I18nPipe, SessionOverError } from '@app/core';
import { OrvelModalService } from '@app/ui';
import { ButtonComponent, OrvelIconButtonComponent, OrvelIconComponent } from '@app/ui/components';
import { WordAfterPipe } from '@app/widgets';
import { InfoPanelComponent } from '@app/widgets/components';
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
import { GoalItems, ItemRequest, Objectives, StoredItem, Tasks } from './goal-items';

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
    WordAfterPipe,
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
  protected readonly objectives = computed(() => new Objectives(this.goal().id(), this.goalService));
  private readonly errors = viewChild.required<ElementRef<HTMLElement>>('errors');

  constructor() {
    // On a phone, the button that has led to them stands a screen above.
    afterRenderEffect(() => {
      if (this.goal().weightErrors().length) this.errors().nativeElement.scrollIntoView({ block: 'center' });
    });
  }

  protected tasksOf(objectiveId: number): GoalItems {
    return new Tasks(this.goal().id(), this.goalService, objectiveId);
  }

  protected add(items: GoalItems): void {
    this.ask(items, items.prepareNew(items.read(this.details())));
  }

  protected edit(items: GoalItems, item: StoredItem): void {
    const position = items.read(this.details()).indexOf(item);
    this.ask(items, (typed) => items.change({ id: item.id, ...typed }, position), item);
  }

  /** The pressed button goes with the item, so the list's last one takes the focus. */
  protected delete(items: GoalItems, item: StoredItem, addButton: HTMLElement): void {
    this.modalService.confirm('goal-item-delete').subscribe(() =>
      this.change(items, items.delete(item), {
        failure: `goal.error.delete-${items.kind}`,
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

  private move(items: GoalItems, from: number, to: number): void {
    const former = items.read(this.details());
    const list = [...former];
    if (from === to || !list[to] || this.goal().isChanging()) return;
    moveItemInArray(list, from, to);
    const show = (order: StoredItem[]) =>
      this.goal().value.update((goal) => (goal?.id === items.goalId ? items.write(goal, order) : goal));
    show(list);
    this.change(items, items.arrange(list), {
      failure: 'common.error',
      apply: (_, stored) => stored,
      onFailure: () => {
        show(former);
        this.goal().reload(); // some may have been stored in their new places
      },
    });
  }

  /** After a failure the dialog opens again with what was typed, also when the page shows another goal by then. */
  private ask(
    items: GoalItems,
    request: (typed: GoalItem) => ItemRequest<StoredItem>,
    item?: StoredItem,
  ): void {
    // The keyboard reaches the page also while it waits, and what is typed then could not be sent.
    if (this.goal().isChanging()) return;
    const { weightingEnabled } = this.details();
    const existingTitles = items.read(this.details()).map(({ title }) => title);
    const open = (typed?: GoalItem) => {
      const data: GoalItemData = { existingTitles, weightingEnabled, item, typed };
      this.modalService.open<GoalItem>(FORMS[items.kind], data).afterClosed$.subscribe(({ data: texts }) => {
        if (texts) send(texts);
        else if (typed) this.goal().reload(); // it may have been stored all the same
      });
    };
    const send = (texts: GoalItem) => {
      const text = `${texts.title}\n\n${texts.description}`;
      this.change(items, request(texts), {
        text,
        failure: `goal.error.${item ? 'edit' : 'add'}-${items.kind}`,
        apply: (list, stored) =>
          item ? list.map((other) => (other.id === stored.id ? stored : other)) : [...list, stored],
        onSuccess: () => this.goal().weightErrors.set([]),
        onFailure: (error) => {
          if (!(error instanceof SessionOverError)) return open(texts);
          // A dialog would be too late to keep it.
          void this.modalService.handBack({ title: 'common.not-sent-yet', text });
        },
      });
    };
    open();
  }

  /** Whatever the user changes has to be signed off anew. */
  private change<Answer>(
    items: GoalItems,
    { request$, search }: ItemRequest<Answer>,
    { apply, ...ending }: Change<Answer, StoredItem[]>,
  ): void {
    this.goal().change(request$, {
      ...ending,
      search,
      goalId: items.goalId,
      apply: (goal, answer) => ({
        ...items.write(goal, apply(items.read(goal), answer)),
        signedOffByTrainee: false,
      }),
    });
  }
}
