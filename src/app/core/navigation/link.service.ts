import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { OutsideAddressService } from '../device/outside-address.service';
import { environment } from '../settings/environment';

/** The router's code for an address without a route. */
export const NO_MATCH = 4002;

/** A phone's shell serves the app from an address of its own, but people send each other those of browsers. */
const isOurs = (origin: string) =>
  origin === location.origin || environment.ssoRedirectUrl.startsWith(`${origin}/`);

/** Opens links that may lead to a page of the app. Loaded anew, the app would lose what is typed. */
@Injectable({ providedIn: 'root' })
export class LinkService {
  private readonly outsideAddressService = inject(OutsideAddressService);
  private readonly router = inject(Router);

  /** Whether a page of the app has opened, or was open already. All else opens beside the app. */
  async open(address: string): Promise<boolean> {
    const { origin, href } = new URL(address);
    const openOutside = () => void this.outsideAddressService.open(href);
    if (isOurs(origin)) {
      const page = href.slice(origin.length);
      const hasOpened = this.router.navigateByUrl(page, { onSameUrlNavigation: 'reload' });
      return hasOpened.catch(({ code }: { code?: number }) => {
        if (code === NO_MATCH) openOutside(); // this site may have more than our pages
        return false;
      });
    }
    openOutside();
    return false;
  }
}
