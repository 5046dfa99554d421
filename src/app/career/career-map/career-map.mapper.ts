import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { JOB_ROLE_PICTURE } from '../job-roles/job-role.mapper';
import { CareerMap, CareerPath, CareerTreeItem, CareerTreeLevel } from './career-map.models';

export interface CareerMapReply {
  id: number;
  name: string;
  description?: string | null;
  image_url?: string | null;
  career_paths: CareerPathReply[];
}

interface CareerPathReply {
  id: number;
  name: string;
  path_items: PathItemReply[];
}

interface PathItemReply {
  level: number;
  /** Its place among the job roles of the level. */
  row: number;
  job_role: {
    id: number;
    name: string;
    favourite: boolean;
    has_vacancy: boolean;
    image_url?: string | null;
  };
}

@Injectable({ providedIn: 'root' })
export class CareerMapMapper implements Mapper<CareerMapReply, CareerMap> {
  map({ id, name, description, image_url, career_paths }: CareerMapReply): CareerMap {
    return {
      id,
      name,
      description: description ?? '',
      imageUrl: image_url ?? null,
      careersPaths: career_paths.map(mapToCareerPath),
    };
  }
}

function mapToCareerPath({ id, name, path_items }: CareerPathReply): CareerPath {
  const levels = new Map<number, PathItemReply[]>();
  for (const item of path_items) levels.set(item.level, [...(levels.get(item.level) ?? []), item]);
  const tree = [...levels].sort(([level], [other]) => level - other).map(mapToCareerTreeLevel);
  return { id, name, tree };
}

const mapToCareerTreeLevel = ([index, items]: [number, PathItemReply[]]): CareerTreeLevel => ({
  index,
  treeLevelItems: items.sort((item, other) => item.row - other.row).map(mapToCareerTreeItem),
});

const mapToCareerTreeItem = ({ job_role }: PathItemReply): CareerTreeItem => ({
  id: job_role.id,
  label: job_role.name,
  favourite: job_role.favourite,
  hasVacancy: job_role.has_vacancy,
  imageUrl: job_role.image_url || JOB_ROLE_PICTURE,
});
