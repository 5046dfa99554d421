import { Location } from '@angular/common';

/**
 * The career map that is open, by its number. It stays with the page's place in the history and goes along to a job role:
 * who comes back finds the map that they had left.
 */
export const readCareerSelected = (location: Location): number | undefined =>
  (location.getState() as { careerSelected?: number } | null)?.careerSelected;
