import { inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MIN_SEARCH_LENGTH, PlatformService } from '@app/core';
import { MentionFieldConfig } from '@app/ui';
import { CompanyUser } from '@app/widgets';
import { EMPTY, Observable, Subject, catchError, of, switchMap } from 'rxjs';
import { createMentionConfig } from './mention-markup';

/** The colleagues whom a text field suggests after an "@". */
export class MentionSuggestions {
  private readonly defaultConfig = createMentionConfig(!inject(PlatformService).isDesktopSize());
  private readonly config = signal<MentionFieldConfig<CompanyUser>>({});
  private readonly terms = new Subject<string>();

  readonly mentionConfig = this.config.asReadonly();
  /** What was typed after the "@" that the colleagues are for. */
  mentionSearchTerm = '';

  constructor(search: (term: string) => Observable<CompanyUser[]>) {
    this.terms
      .pipe(
        switchMap((term) =>
          term.length < MIN_SEARCH_LENGTH ? of([]) : search(term).pipe(catchError(() => EMPTY)),
        ),
        takeUntilDestroyed(),
      )
      .subscribe((items) => this.config.set({ ...this.defaultConfig, items }));
  }

  mentionSearchHandler(term: string): void {
    this.mentionSearchTerm = term;
    this.terms.next(term);
  }

  mentionClosedHandler(): void {
    this.mentionSearchHandler('');
  }
}
