/*
 * Fetches the learning lists, single items and their launch addresses, and maps each reply before
 * it leaves the service. The lists of explore tiles go through the inherited `getTiles`; knowledge
 * checks have a reply of their own and use the client directly. If a setting is off, lists answer
 * with an empty array, while details and launches end without an answer. For a single item the
 * caller says whether it is bitesize, which decides the address.
 */
import { Injectable } from '@angular/core';
import { environment } from '@app/core';
import { Tile } from '@app/tiles';
import { EMPTY, Observable, firstValueFrom, map, of } from 'rxjs';
import { ExploreListService } from './explore-list.service';
import {
  KnowledgeCheckReply,
  LearningDetailsReply,
  LearningLaunchReply,
  LearningMapper,
} from './learning.mapper';
import { LearningDetails, LearningLaunch } from './learning.models';

/** What employees may learn beyond what they are asked to. Bitesize content has addresses of its own. */
@Injectable({ providedIn: 'root' })
export class LearningService extends ExploreListService {
  getTrendings(): Observable<Tile[]> {
    return this.getTiles(
      this.api.learning(environment.trendingApiEndpoint),
      LearningMapper.mapToTrendingTile,
    );
  }

  getJobRoleTrending(): Observable<Tile[]> {
    const url = this.api.learning(environment.jobRoleTrendingApiEndpoint);
    return this.getTiles(url, LearningMapper.mapToTrendingTile);
  }

  getZunoCuratedContent(): Observable<Tile[]> {
    // Comes on top of the check that the other lists have, so `zuno` alone is not enough. An empty
    // list, unlike `EMPTY`, still gives the caller a value.
    if (!this.settingsService.isSettingEnabled('bitesizeContent')) return of([]);
    const url = this.api.learning(environment.zunoCuratedApiEndpoint);
    return this.getTiles(url, LearningMapper.mapToZunoCuratedTile);
  }

  /** What suits the tags of a job role. */
  getRecommendedByTags(jobRoleId: number): Observable<Tile[]> {
    const url = this.api.learning(environment.recommendedByTagsByJobRoleIdEndpoint, jobRoleId);
    return this.getTiles(url, LearningMapper.mapToLearningTile);
  }

  getKnowledgeChecksList(): Observable<Tile[]> {
    return this.http
      .get<KnowledgeCheckReply[]>(this.api.learning(environment.getKnowledgeCheckPage))
      .pipe(this.mapper.mapEach(LearningMapper.mapToKnowledgeChecksTile));
  }

  /**
   * The flag has to fit the item. For id 7 the path ends in "/v2/lxp/additional-learning/7", or in
   * "/v1/lxp/bitesize-content/7" if it is bitesize.
   */
  getLearning(id: number, isBitesizeLearning = false): Observable<LearningDetails> {
    // Completes without a value, as there are no details to stand for "nothing". Subscribers must
    // not count on `next`.
    if (!this.settingsService.isSettingEnabled('zuno')) return EMPTY;
    const path = isBitesizeLearning
      ? environment.additionalLearningBitesizeByIdApiEndpoint
      : environment.additionalLearningByIdApiEndpoint;
    return this.http
      .get<LearningDetailsReply>(this.api.learning(path, id))
      .pipe(map(LearningMapper.mapToDetails));
  }

  /** Where the item opens. The service notes that it was opened. */
  getLearningResource(id: number, isBitesizeLearning = false): Observable<LearningLaunch> {
    if (!this.settingsService.isSettingEnabled('zuno')) return EMPTY;
    return this.http
      .get<LearningLaunchReply>(this.launchAddress(id, isBitesizeLearning))
      .pipe(map(LearningMapper.mapToLaunch));
  }

  async getModuleLaunchUrl(id: number, isBitesizeLearning = false): Promise<string> {
    // `firstValueFrom` rejects if the observable ends without a value, which happens when `zuno`
    // is off. It also rejects when the request fails, so callers have to handle both.
    const { launchUrl } = await firstValueFrom(this.getLearningResource(id, isBitesizeLearning));
    return launchUrl;
  }

  /** The file of a PDF, an image or a presentation. */
  getLearningMedia(id: number, isBitesizeLearning = false): Observable<Blob> {
    // Asks the same address as `getLearningResource`, but reads the body as a file and not as
    // JSON.
    return this.http.get(this.launchAddress(id, isBitesizeLearning), { responseType: 'blob' });
  }

  /**
   * Shared by the launch and the media request, so that both stay on one address. Id 7 gives a
   * path ending in "/v1/lxp/additional-learning/7/launch", or "/v1/lxp/bitesize-content/7/launch"
   * for bitesize.
   */
  private launchAddress(id: number, isBitesizeLearning: boolean): string {
    const path = isBitesizeLearning
      ? environment.additionalLearningBitesizeLaunchByIdApiEndpoint
      : environment.additionalLearningLaunchByIdApiEndpoint;
    return this.api.learning(path, id);
  }
}
