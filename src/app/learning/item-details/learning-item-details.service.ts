/*
 * Loads the details of an item and carries out what the user does with it: launching, submitting
 * and removing uploads. Submits and removals go through the outbox under a key made of a kind and
 * an id, and the same key answers whether one is under way, so components can come and go
 * meanwhile. A failed rating or removal ends as false and a toast instead of an error. Launches
 * only leave a flag with the item service, which passes it on when the drawer closes.
 */
import { Injectable, inject } from '@angular/core';
import { CompetencesService } from '@app/career';
import {
  AppEventType,
  I18nService,
  LearningSection,
  NotificationService,
  OutboxService,
  RemovableFile,
} from '@app/core';
import { Tile, TileDetailType, toResourceType } from '@app/tiles';
import { Observable, catchError, firstValueFrom, forkJoin, map, of, tap } from 'rxjs';
import { EvidenceSender } from '../evidence-sender';
import { BookmarkService } from '../favourites/bookmark.service';
import { OnlineModuleService } from '../modules/online-module.service';
import { ResourceManagementService } from '../resource-management.service';
import { CompetenceSubmitPayload, LearningItemDetails } from './learning-item-details.models';
import { LearningItemService, ModuleUpdate } from './learning-item.service';
import { LearningItemSource, mapLearningItemDetails } from './map-learning-item-details';

/**
 * Sections that have an update event of their own. For other categories, or none, `launchModule`
 * falls back to the general one.
 */
const UPDATE_EVENTS: Readonly<Record<string, ModuleUpdate | undefined>> = {
  [LearningSection.Required]: AppEventType.UpdateRequiredModule,
  [LearningSection.Recommended]: AppEventType.UpdateRecommendedModule,
};

/** What the details drawer asks of the services. The user hears how it went, also when the drawer is closed by then. */
@Injectable({ providedIn: 'root' })
export class LearningItemDetailsService {
  private readonly bookmarkService = inject(BookmarkService);
  private readonly competencesService = inject(CompetencesService);
  private readonly i18n = inject(I18nService);
  private readonly learningItemService = inject(LearningItemService);
  private readonly notificationService = inject(NotificationService);
  private readonly outbox = inject(OutboxService);
  private readonly onlineModuleService = inject(OnlineModuleService);
  private readonly resourceManagementService = inject(ResourceManagementService);

  getDetails(tile: Tile): Observable<LearningItemDetails> {
    const { assignmentCategory } = tile;
    // The category is laid over the source because it belongs to the tile: it depends on the list
    // the item was opened from.
    return this.getSource(tile).pipe(
      map((source) => mapLearningItemDetails({ ...source, assignmentCategory }, this.i18n)),
      tap(({ header: { isFavourite }, id, type }) => {
        // Lets false through but not null or undefined, so a source that does not know the state
        // teaches the bookmarks nothing.
        if (isFavourite != null) this.bookmarkService.learn(toResourceType(type), id, isFavourite);
      }),
    );
  }

  /**
   * Only modules and competences have details to fetch. The tile of another type is its own source
   * and is emitted at once.
   */
  private getSource(tile: Tile): Observable<LearningItemSource> {
    if (tile.type === TileDetailType.Module) return this.onlineModuleService.getOnlineModuleDetail(tile.id!);
    if (tile.type === TileDetailType.Competence) return this.competencesService.getCompetence(tile.id!);
    return of(tile);
  }

  /** Call it in the tap itself, or the browser refuses the window. */
  launchModule({ assignmentCategory = '', launchUrl }: LearningItemDetails): void {
    const event = UPDATE_EVENTS[assignmentCategory] ?? AppEventType.UpdateModule;
    // Waits here until `closeDrawer` emits it. As it is a set, three launches from the same list
    // still give one event.
    this.learningItemService.notificationPermissionFlags.add(event);
    if (launchUrl)
      this.notificationService.showOutcome(this.resourceManagementService.launchModule(launchUrl));
  }

  /** Large files take minutes, in which the user may close the item and open it again. */
  isSubmitting(competenceId: number): boolean {
    // The key has to match the one in `submitCompetence`, or the button would never show as busy.
    return this.outbox.isSending(`competence/${competenceId}`);
  }

  /** Yields whether all of it is stored. */
  submitCompetence(
    id: number,
    { rating, uploadedFiles }: CompetenceSubmitPayload,
    evidenceSender: EvidenceSender,
    uploads: readonly RemovableFile[],
  ): Promise<boolean> {
    // `forkJoin` waits for both parts, and a part with nothing to send counts as stored. A stored
    // rating with failed files gives [true, false] and so false. An error in one part would cancel
    // the other, which is why `storeRating` turns its own into false.
    const isStored$ = forkJoin([
      rating ? this.storeRating(id, rating) : of(true),
      uploadedFiles ? this.storeFiles(id, uploadedFiles, evidenceSender, uploads) : of(true),
    ]).pipe(map((results) => results.every(Boolean)));
    // Without the default, a stream that completes with no value would reject the promise, and the
    // component awaits it without a catch.
    return firstValueFrom(this.outbox.send(`competence/${id}`, isStored$), { defaultValue: false });
  }

  /**
   * The toast comes after the error has become false, so one `tap` serves both outcomes and the
   * result still reaches `forkJoin`.
   */
  private storeRating(id: number, rating: number): Observable<boolean> {
    return this.tellWhetherDone(this.competencesService.patchRatingValue(id, rating)).pipe(
      tap((isDone) =>
        isDone
          ? this.notificationService.showToast('success', 'competences.success.rating-updated')
          : this.notificationService.showToast('error', 'competences.error.rating-updated'),
      ),
    );
  }

  private storeFiles(
    id: number,
    files: File[],
    evidenceSender: EvidenceSender,
    uploads: readonly RemovableFile[],
  ): Observable<boolean> {
    // Binds the competence id, so the sender only has to deal with files.
    const send = (file: File) => this.competencesService.postTraineeCompetenceAttachment(file, id);
    // The sender gets the uploads twice: `uploads` as the component held them at the submit, and
    // `uploads$` from a competence requested here.
    const uploads$ = this.competencesService
      .getCompetence(id)
      .pipe(map(({ traineeUploads }) => traineeUploads));
    return evidenceSender.store(files, send, { about: `evidence/${id}`, uploads, uploads$ });
  }

  isRemoving(uploadId: number): boolean {
    return this.outbox.isSending(`upload/${uploadId}`);
  }

  /** Yields whether the upload is gone. */
  removeCompetenceAttachmentFile(uploadId: number): Observable<boolean> {
    const removal$ = this.competencesService.deleteTraineeCompetenceAttachment(uploadId);
    // The error is caught before the outbox gets the stream, so to the outbox a failed removal is
    // an ordinary false.
    return this.outbox.send(`upload/${uploadId}`, this.tellWhetherDone(removal$)).pipe(
      tap((isDone) => {
        if (!isDone) this.notificationService.showToast('error', 'common.error');
      }),
    );
  }

  /**
   * Whatever the request emits becomes true, and an error becomes a single false. A request that
   * completes without a value yields nothing.
   */
  private tellWhetherDone(request: Observable<unknown>): Observable<boolean> {
    return request.pipe(
      map(() => true),
      catchError(() => of(false)),
    );
  }
}
