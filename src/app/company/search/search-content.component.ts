import { ChangeDetectionStrategy, Component, effect, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { Router } from '@angular/router';
import {
  I18nPipe,
  MIN_SEARCH_LENGTH,
  PlatformService,
  SettingsService,
  UserService,
  daysLeftInMonth,
  isGoingBack,
} from '@app/core';
import { OrvelInputComponent, PillComponent, SkeletonComponent } from '@app/ui/components';
import { CountedPipe, PluralizePipe } from '@app/widgets';
import {
  CompanyUserListItemComponent,
  CounterIconComponent,
  EmptyStateComponent,
  LoadingComponent,
  ResultCountComponent,
} from '@app/widgets/components';
import { debounceTime, filter } from 'rxjs';
import { DirectoryService } from '../colleagues/directory.service';
import { EmployeeList } from '../colleagues/employee-list';
import { SearchMemory } from './search-memory';

const TYPING_PAUSE_MS = 1000;

/** Finds colleagues by name, in a drawer or on a page of its own. */
@Component({
  selector: 'orvel-search-content',
  imports: [
    CompanyUserListItemComponent,
    CountedPipe,
    CounterIconComponent,
    EmptyStateComponent,
    I18nPipe,
    LoadingComponent,
    OrvelInputComponent,
    PillComponent,
    PluralizePipe,
    ReactiveFormsModule,
    ResultCountComponent,
    SkeletonComponent,
  ],
  templateUrl: './search-content.component.html',
  styleUrl: './search-content.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SearchContentComponent {
  private readonly directoryService = inject(DirectoryService);
  private readonly memory = inject(SearchMemory);

  protected readonly searchTerm = signal(isGoingBack(inject(Router)) ? this.memory.term : '');
  protected readonly search = new FormControl(this.searchTerm(), { nonNullable: true });
  protected readonly employees = new EmployeeList((page) =>
    this.directoryService.searchEmployees(this.searchTerm(), page),
  );

  protected readonly hasRecognitions = inject(SettingsService).isSettingEnabled('recognitions');
  /** On a phone the keyboard would cover the suggestions. */
  protected readonly isWide = inject(PlatformService).isDesktopSize();
  protected readonly daysLeft = daysLeftInMonth(new Date());
  protected readonly user = toSignal(inject(UserService).currentUser$);

  constructor() {
    effect(() => (this.memory.term = this.searchTerm()));
    this.search.valueChanges
      .pipe(
        filter((text) => text !== this.searchTerm() && (!text || text.length >= MIN_SEARCH_LENGTH)),
        debounceTime(TYPING_PAUSE_MS),
        takeUntilDestroyed(),
      )
      .subscribe((text) => this.searchTerm.set(text));
  }
}
