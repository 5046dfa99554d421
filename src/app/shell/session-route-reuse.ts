import { Injectable, inject } from '@angular/core';
import { ActivatedRouteSnapshot, BaseRouteReuseStrategy } from '@angular/router';
import { SessionService } from '@app/core';

/** A page stays open while only its parameters change, but never into another session: it shows the last one's data. */
@Injectable({ providedIn: 'root' })
export class SessionRouteReuse extends BaseRouteReuseStrategy {
  private readonly session = inject(SessionService);
  private readonly sessions = new WeakMap<ActivatedRouteSnapshot, number>();

  override shouldReuseRoute(future: ActivatedRouteSnapshot, current: ActivatedRouteSnapshot): boolean {
    const { number } = this.session;
    this.sessions.set(future.root, number);
    const isOfSession = !current.parent || this.sessions.get(current.root) === number;
    return isOfSession && super.shouldReuseRoute(future, current);
  }
}
