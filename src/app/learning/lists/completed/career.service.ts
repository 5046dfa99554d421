import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService, MapperService, environment, isBeforeToday, readDay } from '@app/core';
import { ItemStatus, Tile, toSlugTitle } from '@app/tiles';
import { Observable } from 'rxjs';

export interface CompletedCareerItemReply {
  id: number;
  resource_type: string;
  title: string;
  status: ItemStatus;
  due_date?: string | null;
  image_url?: string | null;
  favourite?: boolean;
  extra?: { completed_percentage?: number | null } | null;
}

@Injectable({ providedIn: 'root' })
export class CareerService {
  private readonly api = inject(ApiService);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);

  /** The appraisals, workbooks, competences and goals that the user has finished. */
  getCompletedCareer(): Observable<Tile[]> {
    return this.http
      .get<CompletedCareerItemReply[]>(this.api.learning(environment.completedCareerApiEndpoint))
      .pipe(this.mapper.mapEach(mapCompletedCareerItemToTile));
  }
}

function mapCompletedCareerItemToTile(item: CompletedCareerItemReply): Tile {
  const dueDate = readDay(item.due_date);
  return {
    id: item.id,
    type: item.resource_type,
    title: item.title,
    slugTitle: toSlugTitle(item.title),
    status: item.status.label,
    statusValue: item.status.value,
    dueDate,
    isOverdue: isBeforeToday(dueDate),
    imageUrl: item.image_url || undefined,
    isFavourite: item.favourite,
    completedPercentage: item.extra?.completed_percentage,
  };
}
