export enum InputTypes {
  TEXT = 'text',
  PASSWORD = 'password',
  NUMBER = 'number',
  SEARCH = 'search',
}

export enum InputInfoButtonTypes {
  CLIP_BOARD = 'clipboard',
  CUSTOM = 'custom',
}

export interface InfoButtonConfig {
  icon: string;
  clickable: boolean;
  /** What screen readers call it. */
  name?: string;
}

export const ButtonSideBarConfigCollection: Record<`${InputInfoButtonTypes}`, InfoButtonConfig> = {
  clipboard: { icon: 'Group-1', clickable: true },
  custom: { icon: '', clickable: false },
};
