import { computed, effect, inject, signal } from '@angular/core';
import { NotificationService } from '@app/core';
import { Loaded, MultiselectUserOption } from '@app/widgets';
import { map, of } from 'rxjs';
import { ChatQueriesService } from '../connection/chat-queries.service';

/** Finds people by their names, for the field in which they are picked. */
export class PeopleSearch {
  private readonly notificationService = inject(NotificationService);
  private readonly queries = inject(ChatQueriesService);

  private readonly term = signal('');
  private readonly found = new Loaded(() =>
    this.term()
      ? this.queries
          .getAllUsers(this.term())
          .pipe(
            map((users) =>
              users
                .filter(({ id }) => !this.isLeftOut(id))
                .map(({ id, image, initials, name }) =>
                  MultiselectUserOption.create(id, name, initials, image),
                ),
            ),
          )
      : of([]),
  );
  readonly users = computed(() => this.found.value() ?? []);
  readonly isSearching = this.found.isLoading.asReadonly();
  readonly hasFoundNobody = computed(() => !!this.term() && this.found.isEmpty());

  constructor(private readonly isLeftOut: (id: string) => boolean) {
    effect(() => {
      if (this.found.hasFailed()) this.notificationService.showToast('error', 'common.error');
    });
  }

  search(text: string): void {
    if (text && text === this.term()) this.found.retry();
    else this.term.set(text);
  }
}
