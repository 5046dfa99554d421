import { TestBed } from '@angular/core/testing';
import { Capacitor } from '@capacitor/core';
import { GeolocationService } from './geolocation.service';

const getCurrentPosition = vi.hoisted(() => vi.fn());
vi.mock('@capacitor/geolocation', () => ({
  Geolocation: { checkPermissions: async () => ({ location: 'denied' }), getCurrentPosition },
}));

it.each([
  { code: 'OS-PLUG-GLOC-0003', name: 'refuses', isEnabled: false },
  { code: 'OS-PLUG-GLOC-0010', name: 'allows it after all, indoors', isEnabled: true },
])('asks once more for the place of whoever has refused: who $name', async ({ code, isEnabled }) => {
  vi.spyOn(Capacitor, 'getPlatform').mockReturnValue('android');
  getCurrentPosition.mockRejectedValue({ code });
  expect(await TestBed.inject(GeolocationService).isGeologationEnabled()).toBe(isEnabled);
});
