import { Router } from '@angular/router';

/** For an address that has something opened, as those of notifications do: it would open it once more. */
export function forgetParameters(router: Router, ...names: string[]): void {
  void router.navigate([], {
    queryParams: Object.fromEntries(names.map((name) => [name, null])),
    queryParamsHandling: 'merge',
    replaceUrl: true,
  });
}
