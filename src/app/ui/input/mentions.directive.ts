import {
  DestroyRef,
  Directive,
  ElementRef,
  Injector,
  TemplateRef,
  ViewContainerRef,
  inject,
  input,
  output,
} from '@angular/core';
import { MentionFieldConfig } from './mention-field-config';

/** Lets a field suggest mentions. The list and its code come only when a field with a configuration is used. */
@Directive({ host: { '(focusin)': 'addList()', '(input)': 'hasTyped = true' } })
export class MentionsDirective<Item extends object> {
  readonly mentionConfig = input<MentionFieldConfig<Item>>();
  readonly mentionListTemplate = input<TemplateRef<{ item: Item }>>();
  readonly mentionSearchTerm = output<string>();
  readonly mentionClosed = output();
  readonly mentionItemSelected = output<Item>();

  /** The list may come only after the first letters of a name. */
  hasTyped = false;
  readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly container = inject(ViewContainerRef);
  private readonly injector = inject(Injector);
  private readonly destroyRef = inject(DestroyRef);
  private hasList = false;

  protected async addList(): Promise<void> {
    if (this.hasList || !this.mentionConfig()) return;
    // Fails without a network; then the next focus tries again.
    const { MentionListComponent } = await import('./mention-list.component');
    if (this.hasList || this.destroyRef.destroyed) return;
    this.hasList = true;
    this.container.createComponent(MentionListComponent, { injector: this.injector });
  }
}
