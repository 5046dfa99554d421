export enum InfoPanelType {
  Info = 'info',
  Success = 'success',
  Warning = 'warning',
  Error = 'error',
}
