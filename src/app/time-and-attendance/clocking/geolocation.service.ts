import { Injectable, inject } from '@angular/core';
import { PlatformService } from '@app/core';

/** What both phones and browsers say of a place. */
export interface Place {
  coords: { latitude: number; longitude: number };
}

/** No place of an earlier reading. */
const EXACT_AND_NEW = { enableHighAccuracy: true, maximumAge: 0 };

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
    const { Geolocation } = await import('@capacitor/geolocation');
    return Geolocation.getCurrentPosition(EXACT_AND_NEW);
  }

  async isGeologationEnabled(): Promise<boolean> {
    const permission = await this.getPermission().catch(() => 'denied');
    return permission !== 'denied' || this.requestAccuracy();
  }

  /** Phones ask for an exact place when one is read. Browsers have no such question. */
  async requestAccuracy(): Promise<boolean> {
    if (await this.isBrowser()) return false;
    return this.getGeolocation().then(
      () => true,
      () => false,
    );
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
