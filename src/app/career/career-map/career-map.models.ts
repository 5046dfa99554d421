/** Ways through an operator's job roles. */
export interface CareerMap {
  id: number;
  name: string;
  description: string;
  imageUrl: string | null;
  careersPaths: CareerPath[];
}

export interface CareerPath {
  id: number;
  name: string;
  tree: CareerTreeLevel[];
}

/** A step of the path, with the job roles side by side on it. */
export interface CareerTreeLevel {
  index: number;
  treeLevelItems: CareerTreeItem[];
}

export interface CareerTreeItem {
  /** The job role's. It may stand in several places. */
  id: number;
  label: string;
  favourite: boolean;
  hasVacancy: boolean;
  imageUrl: string;
}
