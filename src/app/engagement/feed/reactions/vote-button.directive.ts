import { Directive, OnChanges, OutputEmitterRef, Signal, input, signal } from '@angular/core';

interface Vote {
  count: Signal<number>;
  /** Whether it is the user's own. */
  isGiven: Signal<boolean>;
  icon: string;
  givenIcon: string;
  singularKey: string;
  pluralKey: string;
  toggled: OutputEmitterRef<void>;
}

/**
 * What the like and the dislike of a post have in common. The host sends a vote and passes the new count back in; until
 * then the button takes no other. When the request fails, it calls `unlock`.
 */
@Directive({
  host: {
    class: 'rating-container',
    '[class]': '"rating--" + size()',
    '[class.rating-container--bordered]': 'bordered()',
    '[class.rating-container--bordered--liked]': 'bordered() && vote.isGiven()',
    '[class.rating-container--disabled]': 'disabled()',
  },
})
export abstract class VoteButtonDirective implements OnChanges {
  readonly size = input('medium');
  readonly bordered = input(false);
  readonly hideLabels = input(false);

  protected abstract readonly vote: Vote;
  protected readonly disabled = signal(false);

  ngOnChanges(): void {
    this.unlock();
  }

  unlock(): void {
    this.disabled.set(false);
  }

  protected toggle(): void {
    if (this.disabled()) return;
    this.disabled.set(true);
    this.vote.toggled.emit();
  }
}
