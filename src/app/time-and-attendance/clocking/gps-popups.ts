import { ButtonStyle } from '@app/ui';

/** What the pop-up about the employee's position says. Its texts are translation keys. */
export interface GpsPopupData {
  modalTitle: string;
  icon: { name: string; color: string; background: string };
  title?: string;
  message?: string;
  button: { label: string; style: ButtonStyle };
  /** Once enabled, the pop-up stays after its confirmation and waits for the position. */
  loader: { enabled?: boolean; color?: string };
}

const tinted = (signal: string, shade: number) => ({
  name: 'location-2',
  color: `var(--orvel-color-${signal}-${shade})`,
  background: `var(--orvel-color-${signal}-a100)`,
});

export const checkLocation = (modalTitle: string): GpsPopupData => ({
  modalTitle,
  icon: tinted('warning', 400),
  title: 'kiv-staff.modal.check-location',
  message: 'kiv-staff.modal.message.check-location',
  button: { label: modalTitle, style: 'primary' },
  loader: { enabled: true, color: 'var(--orvel-color-brand)' },
});

export const wrongLocation = (modalTitle: string): GpsPopupData => ({
  modalTitle,
  icon: tinted('warning', 400),
  title: 'kiv-staff.modal.message.wrong-location',
  button: { label: 'common.try-again', style: 'warning' },
  loader: { enabled: true, color: 'var(--orvel-color-warning)' },
});

export const positionUnavailable = (modalTitle: string): GpsPopupData => ({
  modalTitle,
  icon: tinted('error', 300),
  title: 'kiv-staff.modal.message.unable-obtain-location',
  button: { label: 'common.try-again', style: 'error' },
  loader: {},
});
