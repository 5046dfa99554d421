import { DestroyRef, Directive, Injector, ViewContainerRef, forwardRef, inject } from '@angular/core';
import { MentionField } from './mention-field';

/** Lets a field suggest mentions. The list and its code come only when a field with a configuration is used. */
@Directive({
  host: { '(focusin)': 'addList()', '(input)': 'hasTyped = true' },
  providers: [{ provide: MentionField, useExisting: forwardRef(() => MentionsDirective) }],
})
export class MentionsDirective<Item extends object> extends MentionField<Item> {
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
