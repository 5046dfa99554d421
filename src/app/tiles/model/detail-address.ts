import { Router, UrlTree } from '@angular/router';

/** The address of an item's page, with what the page shall know. The values may hold any sign: they are encoded. */
export function detailAddress(router: Router, path: string, values: Record<string, string>): UrlTree {
  const address = router.parseUrl(path);
  address.queryParams = values;
  return address;
}
