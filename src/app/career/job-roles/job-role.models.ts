export interface JobRole {
  id: number;
  /** What it is called beside others. */
  name: string;
  title: string;
  description?: string | null;
  imageUrl: string;
  fileUrl?: string | null;
  competences: JobRoleCompetence[];
  /** How well the user suits the role, from 0 to 100. */
  learnerOverallScore: number;
  favourite?: boolean;
  hasVacancy: boolean;
  vacancyUrl?: string | null;
}

/** A skill that the role asks for. */
export interface JobRoleCompetence {
  name: string;
  /** The user's, from 0 to 1. */
  rating: number;
}
