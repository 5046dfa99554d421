import { HttpClient, HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import {
  ApiService,
  I18nService,
  MapperService,
  SECURED_REQUEST,
  compareDates,
  environment,
  getFileFormData,
  isAddressBelow,
} from '@app/core';
import { LearningItemReply, LearningItemTileMapper, Tile, isStatus } from '@app/tiles';
import { Observable, firstValueFrom, map } from 'rxjs';
import { ExternalTrainingMapper, ExternalTrainingReply } from './external-training.mapper';
import { ExternalTrainingDetails } from './external-training.models';

@Injectable({ providedIn: 'root' })
export class ExternalTrainingService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly i18n = inject(I18nService);
  private readonly mapper = inject(MapperService);
  private readonly tileMapper = inject(LearningItemTileMapper);

  /** What is still to do, then what is complete, each by its due date. */
  getExternalTrainings(): Observable<Tile[]> {
    const url = this.api.learning(environment.externalTrainingsApiEndpoint);
    return this.http.get<Omit<LearningItemReply, 'resource_type'>[]>(url).pipe(
      this.mapper.mapEach((training) =>
        this.tileMapper.mapLearningItemToTile({
          ...training,
          resource_type: 'external-training',
          description: '',
        }),
      ),
      map((tiles) => tiles.sort((one, other) => this.compare(one, other))),
    );
  }

  getExternalTraining(id: number): Observable<ExternalTrainingDetails> {
    const url = this.api.learning(environment.externalTrainingByIdApiEndpoint, id);
    return this.http.get<ExternalTrainingReply>(url).pipe(this.mapper.map(ExternalTrainingMapper));
  }

  /** The certificate's own address answers with that of the file. Another host's must not get the user's token. */
  getCertificateAddress(url: string): Promise<string> {
    const isOurs = isAddressBelow(url, this.api.getApiEndpoint() || '/');
    const context = new HttpContext().set(SECURED_REQUEST, isOurs);
    return firstValueFrom(this.http.get<string>(url.replace(/\/$/, ''), { context }));
  }

  postTraineeExternalTrainingAttachment(file: File, id: number): Observable<unknown> {
    const url = this.api.learning(environment.externalTrainingsAttachApiEndpoint);
    return this.http.post(url, getFileFormData(file, 'trainee_external_training', id));
  }

  private compare(one: Tile, other: Tile): number {
    return (
      this.sortByComplete(one, other) ||
      compareDates(one.dueDate, other.dueDate) ||
      one.title.localeCompare(other.title)
    );
  }

  private sortByComplete(one: Tile, other: Tile): number {
    const isComplete = ({ status }: Tile) => isStatus(status, 'common.complete', this.i18n);
    return Number(isComplete(one)) - Number(isComplete(other));
  }
}
