/** A rating from 0 to 1 as people read it. */
export const toPercentage = (rating: number): string => `${Math.round(rating * 100)}%`;
