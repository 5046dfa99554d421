/** How many tiles a row shows before the one that leads to all of them. */
export const NUMBER_OF_TILES_TO_SHOW_VIEW_ALL = 7;
