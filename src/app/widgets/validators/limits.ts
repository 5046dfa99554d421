// Titles, descriptions and weightings of objectives and tasks.
export const TITLE_MAX_LENGTH = 50;
export const DESCRIPTION_MAX_LENGTH = 1000;
export const WEIGHT_MIN = 0;
export const WEIGHT_MAX = 100;
