import { Type } from '@angular/core';

/** The sections by their address, sorted. A new one is a file in `sections/` and a line here. */
const SECTIONS: Record<string, () => Promise<{ default: Type<unknown> }>> = {
  accordions: () => import('./sections/accordions.section'),
  animations: () => import('./sections/animations.section'),
  assistant: () => import('./sections/assistant.section'),
  'assistant-anywhere': () => import('./sections/assistant-anywhere.section'),
  'assistant-elements': () => import('./sections/assistant-elements.section'),
  avatars: () => import('./sections/avatars.section'),
  badges: () => import('./sections/badges.section'),
  buttons: () => import('./sections/buttons.section'),
  'calendar-tiles': () => import('./sections/calendar-tiles.section'),
  calendars: () => import('./sections/calendars.section'),
  choices: () => import('./sections/choices.section'),
  colours: () => import('./sections/colours.section'),
  'context-menus': () => import('./sections/context-menus.section'),
  dialogs: () => import('./sections/dialogs.section'),
  drawers: () => import('./sections/drawers.section'),
  'file-pickers': () => import('./sections/file-pickers.section'),
  files: () => import('./sections/files.section'),
  filters: () => import('./sections/filters.section'),
  form: () => import('./sections/form.section'),
  icons: () => import('./sections/icons.section'),
  'image-cropper': () => import('./sections/image-cropper.section'),
  inputs: () => import('./sections/inputs.section'),
  lists: () => import('./sections/lists.section'),
  loading: () => import('./sections/loading.section'),
  'long-lists': () => import('./sections/long-lists.section'),
  markup: () => import('./sections/markup.section'),
  multiselects: () => import('./sections/multiselects.section'),
  notices: () => import('./sections/notices.section'),
  'page-columns': () => import('./sections/page-columns.section'),
  progress: () => import('./sections/progress.section'),
  rows: () => import('./sections/rows.section'),
  selects: () => import('./sections/selects.section'),
  sliders: () => import('./sections/sliders.section'),
  'small-buttons': () => import('./sections/small-buttons.section'),
  surveys: () => import('./sections/surveys.section'),
  'system-messages': () => import('./sections/system-messages.section'),
  tables: () => import('./sections/tables.section'),
  tabs: () => import('./sections/tabs.section'),
  'text-areas': () => import('./sections/text-areas.section'),
  tiles: () => import('./sections/tiles.section'),
  toasts: () => import('./sections/toasts.section'),
  tooltips: () => import('./sections/tooltips.section'),
  type: () => import('./sections/type.section'),
  videos: () => import('./sections/videos.section'),
  'view-headers': () => import('./sections/view-headers.section'),
  'worked-days': () => import('./sections/worked-days.section'),
};

export const SECTION_NAMES = Object.keys(SECTIONS);

export interface Section {
  name: string;
  component: Type<unknown>;
}

export function loadSections(names: string[]): Promise<Section[]> {
  return Promise.all(names.map(async (name) => ({ name, component: (await SECTIONS[name]()).default })));
}
