export type ButtonStyle =
  'primary' | 'secondary' | 'tertiary' | 'cancel' | 'warning' | 'error' | 'link' | 'pill';

export type ButtonSize = 'large' | 'medium' | 'small';
