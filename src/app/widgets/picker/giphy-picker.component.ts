/*
 * Offers GIFs to choose from: the trending ones at first, and the results of a search while there
 * is a term. Typing goes through one stream that waits for a pause, asks the service and stores
 * the reply in a signal. The list shown is computed from that signal, with the trending GIFs as
 * its fallback. A choice is emitted together with a request to close the panel.
 */
import { ChangeDetectionStrategy, Component, computed, inject, output, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { I18nPipe, toSearchable } from '@app/core';
import { OrvelInputComponent, OrvelSpinnerComponent } from '@app/ui/components';
import { Observable, catchError, debounceTime, map, of, switchMap, tap } from 'rxjs';
import { GiphyPickerService } from './giphy-picker.service';
import { GiphyGif, GiphyGifsReply } from './giphy.models';

const SEARCH_PAUSE_MS = 250;

/** The GIFs that others like at the moment, or those that a search finds. */
@Component({
  selector: 'orvel-giphy-picker',
  imports: [I18nPipe, OrvelInputComponent, OrvelSpinnerComponent, ReactiveFormsModule],
  templateUrl: './giphy-picker.component.html',
  styleUrls: ['./picker-tab.scss', './giphy-picker.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class GiphyPickerComponent {
  readonly closePickerContainer = output();
  readonly gifSelected = output<GiphyGif>();

  private readonly giphyPickerService = inject(GiphyPickerService);
  protected readonly search = new FormControl('', { nonNullable: true });
  /**
   * Subscribing happens here, so the request leaves as soon as the component is created. The value
   * is undefined until the reply comes, and an empty list after a failure.
   */
  private readonly trendingGifs = toSignal(readGifs(this.giphyPickerService.getTrendingGifs()));
  /** Null while nobody searches. */
  private readonly searchResult = signal<GiphyGif[] | null>(null);
  /**
   * Only null falls back to the trending GIFs. An empty result stays empty, so that the template
   * can tell a search without results from no search.
   */
  protected readonly gifs = computed(() => this.searchResult() ?? this.trendingGifs());

  constructor() {
    this.initiateSearch();
  }

  protected setGif(gif: GiphyGif): void {
    // The choice goes out first, because the second event makes the parent take the panel away.
    this.gifSelected.emit(gif);
    this.closePickerContainer.emit();
  }

  /**
   * Must run in the constructor: `takeUntilDestroyed()` without an argument needs the injection
   * context.
   */
  private initiateSearch(): void {
    // A new term drops the reply still awaited for the one before, so a late answer can't replace
    // a newer one. An empty term sends no request and gives null.
    this.search.valueChanges
      .pipe(
        debounceTime(SEARCH_PAUSE_MS),
        map(toSearchable),
        tap(() => {
          // After a search without results, the trending GIFs show while the next one runs. GIFs
          // already found stay until the new reply replaces them.
          if (!this.searchResult()?.length) this.searchResult.set(null);
        }),
        switchMap((term) => (term ? readGifs(this.giphyPickerService.searchGif(term)) : of(null))),
        takeUntilDestroyed(),
      )
      .subscribe((gifs) => this.searchResult.set(gifs));
  }
}

/** A failure looks like a search without results: another term may have some. */
const readGifs = (reply$: Observable<GiphyGifsReply>): Observable<GiphyGif[]> =>
  reply$.pipe(
    map(({ data }) => data),
    catchError(() => of([])),
  );
