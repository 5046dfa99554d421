import { linkedSignal } from '@angular/core';
import { Loaded } from './loaded';

interface Part {
  /** What users call it: a translation key. */
  name: string;
  answer: Loaded<unknown>;
}

/**
 * The answers that one list or page is made of. Each can fail alone: `orvel-missing-parts` names it and has the user
 * try again.
 */
export class LoadedParts {
  /** Until all have answered once: shown one after the other, their records would jump about. */
  readonly isLoading = linkedSignal<boolean, boolean>({
    source: () => this.parts.some(({ answer }) => answer.isLoading()),
    computation: (isLoading, former) => isLoading && former?.value !== false,
  });
  /** They count until they are here, also while they are asked for again. */
  readonly missing = linkedSignal<readonly Part[], readonly Part[]>({
    source: () => this.parts.filter(({ answer }) => answer.hasFailed() || answer.isLoading()),
    computation: (parts, former) =>
      parts.filter((part) => part.answer.hasFailed() || former?.value.includes(part)),
  });

  constructor(private readonly parts: readonly Part[]) {}

  reload(): void {
    for (const { answer } of this.parts) answer.reload();
  }

  retry(): void {
    for (const { answer } of this.parts) if (answer.hasFailed()) answer.retry();
  }
}
