import { Injectable, inject } from '@angular/core';
import { PlatformService } from '@app/core';

/** What both phones and browsers say of a place. */
export interface Place {
  coords: { latitude: number; longitude: number };
}

/** No place of an earlier reading. */
const EXACT_AND_NEW = { enableHighAccuracy: true, maximumAge: 0 };

/** Phones would give up after ten seconds, and indoors they need more. With a longer time iPhones count too far. */
const MAX_TIMEOUT_MS = 2 ** 31 - 1;
const TIMED_OUT = 'OS-PLUG-GLOC-0010';

/** Where the device is, and whether it may be asked. */
@Injectable({ providedIn: 'root' })
export class GeolocationService {
  private readonly platformService = inject(PlatformService);

  /** May take any time. */
  async getGeolocation(): Promise<Place> {
    if (await this.isBrowser()) {
      return new Promise((resolve, reject) =>
        navigator.geolocation.getCurrentPosition(resolve, reject, EXACT_AND_NEW),
      );
    }
    return this.readPlace(MAX_TIMEOUT_MS);
  }

  async isGeologationEnabled(): Promise<boolean> {
    const permission = await this.getPermission().catch(() => 'denied');
    return permission !== 'denied' || this.requestAccuracy();
  }

  /** Phones ask for an exact place when one is read. Browsers have no such question. */
  async requestAccuracy(): Promise<boolean> {
    if (await this.isBrowser()) return false;
    // The answer is enough, and the time begins after it: nothing tells the user yet to wait for a place.
    return this.readPlace(1).then(
      () => true,
      ({ code }: { code?: string }) => code === TIMED_OUT,
    );
  }

  private async readPlace(timeout: number): Promise<Place> {
    const { Geolocation } = await import('@capacitor/geolocation');
    return Geolocation.getCurrentPosition({ ...EXACT_AND_NEW, timeout });
  }

  private async getPermission(): Promise<string> {
    if (await this.isBrowser()) return (await navigator.permissions.query({ name: 'geolocation' })).state;
    const { Geolocation } = await import('@capacitor/geolocation');
    return (await Geolocation.checkPermissions()).location;
  }

  private isBrowser(): Promise<boolean> {
    return this.platformService.platformIs('web');
  }
}
