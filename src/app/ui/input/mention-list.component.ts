import { CdkConnectedOverlay, ConnectedPosition } from '@angular/cdk/overlay';
import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  ElementRef,
  afterRenderEffect,
  computed,
  inject,
  linkedSignal,
  signal,
  viewChild,
  viewChildren,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';
import { isComposing } from '@shared/is-composing';
import { I18nPipe } from '@app/core';
import { MentionField } from './mention-field';

const ABOVE: ConnectedPosition = { originX: 'start', originY: 'top', overlayX: 'start', overlayY: 'bottom' };
const BELOW: ConnectedPosition = { originX: 'start', originY: 'bottom', overlayX: 'start', overlayY: 'top' };

/** The suggestions of one field. The focus stays in the field, which points at the active one. */
@Component({
  selector: 'orvel-mention-list',
  imports: [CdkConnectedOverlay, I18nPipe, NgTemplateOutlet],
  templateUrl: './mention-list.component.html',
  styleUrl: './mention-list.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MentionListComponent {
  private readonly mentions = inject<MentionField<object>>(MentionField);
  protected readonly field = this.mentions.host.querySelector<HTMLInputElement>('input, textarea')!;
  protected readonly itemTemplate = this.mentions.mentionListTemplate;
  private readonly config = computed(() => ({
    triggerChar: '@',
    labelKey: 'label',
    ...this.mentions.mentionConfig(),
  }));

  /** What stands between the trigger and the caret; null while nobody is being mentioned. */
  private readonly term = signal<string | null>(null);
  protected readonly suggestions = computed(() => {
    const term = this.term()?.toLowerCase();
    const { items = [], labelKey, disableSearch, maxItems } = this.config();
    if (term === undefined) return [];
    return items
      .map((item) => ({ item, label: (item as Record<string, string>)[labelKey] }))
      .filter(({ label }) => label && (disableSearch || label.toLowerCase().startsWith(term)))
      .sort((one, other) => one.label.localeCompare(other.label))
      .slice(0, maxItems);
  });
  protected readonly activeIndex = linkedSignal({ source: this.suggestions, computation: () => 0 });
  protected readonly positions = computed(() => (this.config().dropUp ? [ABOVE, BELOW] : [BELOW, ABOVE]));
  private readonly overlay = viewChild.required(CdkConnectedOverlay);
  private readonly options = viewChildren<ElementRef<HTMLElement>>('option');

  constructor() {
    fromEvent(this.field, 'input')
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.search());
    fromEvent(this.field, 'blur')
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.close());
    // An open list has the first say, before the field and the form around it.
    fromEvent<KeyboardEvent>(this.mentions.host, 'keydown', { capture: true })
      .pipe(takeUntilDestroyed())
      .subscribe((event) => this.pressKey(event));
    // By itself the list follows its field only when the window scrolls, not when the page or a drawer in it does.
    fromEvent(inject(DOCUMENT), 'scroll', { capture: true })
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        if (this.suggestions().length) this.overlay().overlayRef?.updatePosition();
      });
    afterRenderEffect(() => this.pointAtActive());
    this.search(this.mentions.hasTyped);
  }

  /** Typing the trigger starts a search. */
  private search(mayStartLater = false): void {
    const { triggerChar, allowSpace } = this.config();
    const [start, caret] = this.mentionRange();
    const term = this.field.value.slice(start + triggerChar.length, caret);
    if (start < 0 || (!allowSpace && /\s/.test(term))) return this.close();
    if (this.term() === null && term && !mayStartLater) return;
    this.term.set(term);
    this.mentions.mentionSearchTerm.emit(term);
  }

  private close(): void {
    const wasOpen = this.suggestions().length > 0;
    this.term.set(null);
    if (wasOpen) this.mentions.mentionClosed.emit();
  }

  private pressKey(event: KeyboardEvent): void {
    const count = this.suggestions().length;
    if (!count || isComposing(event)) return;
    if (event.key === 'ArrowDown') this.activeIndex.update((index) => (index + 1) % count);
    else if (event.key === 'ArrowUp') this.activeIndex.update((index) => (index + count - 1) % count);
    else if (['Enter', 'Tab'].includes(event.key) && !event.shiftKey) this.choose(this.activeIndex());
    else if (event.key === 'Escape') this.close();
    else return;
    event.preventDefault();
    event.stopPropagation();
  }

  protected choose(index: number): void {
    const { item, label } = this.suggestions()[index];
    const [start, caret] = this.mentionRange();
    const before = this.field.value.slice(0, start) + this.config().triggerChar + label;
    const text = before + this.field.value.slice(caret);
    this.mentions.mentionItemSelected.emit(item); // the screen may write into the field here

    this.term.set(null);
    this.field.value = text;
    this.field.setSelectionRange(before.length, before.length);
    this.field.dispatchEvent(new InputEvent('input', { bubbles: true, inputType: 'insertReplacementText' }));
    this.mentions.mentionClosed.emit();
  }

  /** From the last trigger before the caret to the caret. */
  private mentionRange(): [number, number] {
    const caret = this.field.selectionStart ?? 0;
    return [this.field.value.slice(0, caret).lastIndexOf(this.config().triggerChar), caret];
  }

  private pointAtActive(): void {
    const option = this.options()[this.activeIndex()]?.nativeElement;
    option?.scrollIntoView({ block: 'nearest' });
    const pointers = { 'aria-controls': option?.parentElement?.id, 'aria-activedescendant': option?.id };
    for (const [name, id] of Object.entries(pointers)) {
      if (id) this.field.setAttribute(name, id);
      else this.field.removeAttribute(name);
    }
  }
}
