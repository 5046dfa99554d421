import { TestBed } from '@angular/core/testing';
import { environment } from '../settings/environment';
import { NotificationService, ToastType } from './notification.service';

describe('NotificationService', () => {
  let service: NotificationService;
  const messages = () => service.notifier.notifications.map((toast) => toast.message);
  beforeEach(() => {
    vi.useFakeTimers();
    service = TestBed.inject(NotificationService);
  });

  it.each<{ type: ToastType; production: boolean; stays: boolean }>([
    { type: 'error', production: true, stays: false },
    { type: 'error', production: false, stays: true },
    { type: 'info', production: false, stays: false },
  ])(
    'shows $type for five seconds; it stays: $stays (production: $production)',
    ({ type, production, stays }) => {
      vi.spyOn(environment, 'production', 'get').mockReturnValue(production);
      service.showToast(type, 'Saved');
      vi.advanceTimersByTime(4999);
      expect(messages()).toEqual(['Saved']);
      vi.advanceTimersByTime(1);
      expect(messages()).toEqual(stays ? ['Saved'] : []);
    },
  );

  it('closes the toast that the user closes, and no other when its time is up', () => {
    service.showToast('info', 'first');
    vi.advanceTimersByTime(1000);
    service.showToast('info', 'second');
    expect(messages()).toEqual(['first', 'second']);
    service.notifier.destroy(service.notifier.notifications[0]);
    vi.advanceTimersByTime(4000);
    expect(messages()).toEqual(['second']);
  });
});
