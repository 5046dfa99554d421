import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { BehaviorSubject, first, take } from 'rxjs';
import { OperatorService } from '../configuration/operator.service';
import { loadScript } from '../device/load-script';
import { afterFirstPage } from '../device/when-idle';
import { withoutQuery } from '../settings/addresses';
import { environment } from '../settings/environment';

declare global {
  /** What the tag manager reads. */
  var dataLayer: object[] | undefined;
}

/** Tells the tag manager which operator's people use the app. */
@Injectable({ providedIn: 'root' })
export class GtmService {
  private readonly operatorService = inject(OperatorService);
  private readonly router = inject(Router);
  private readonly isLoaded = new BehaviorSubject(false);
  private isLoading = false;

  /** For every sign-in. */
  init(): void {
    globalThis.dataLayer ??= [];
    this.load();
    this.pushPageViews();
  }

  /** Tags wait for the tag manager, for ever in a deployment without one. */
  pushTag(tag: object): void {
    this.isLoaded.pipe(first(Boolean)).subscribe(() => globalThis.dataLayer?.push(tag));
  }

  private load(): void {
    const { gtmFlag, gtmContainerId } = environment;
    if (gtmFlag !== 'true' || !gtmContainerId || this.isLoading) return;
    this.isLoading = true;
    this.pushTag({ 'gtm.start': Date.now(), event: 'gtm.js' });
    afterFirstPage(this.router, () => {
      const address = `https://www.googletagmanager.com/gtm.js?id=${gtmContainerId}`;
      loadScript(address, (script) => document.head.prepend(script)).then(
        () => this.isLoaded.next(true),
        () => undefined, // nobody misses it
      );
    });
  }

  /** The operator that the device remembers, then the one that its services name. */
  private pushPageViews(): void {
    // The container may bring a counter of its own, which puts itself first.
    const firstElement = document.head.firstElementChild;
    if (firstElement instanceof HTMLScriptElement && firstElement.src.includes('mixpanel')) return;
    this.operatorService.operators$.pipe(take(2)).subscribe((operators) => {
      const operator = operators.find((candidate) => candidate.default);
      if (!operator) return;
      this.pushTag({
        product: 'orvel_pavo',
        page: withoutQuery(location.href),
        customer: operator.title,
        userid: operator.id,
        event: 'pageview',
        env: environment.gtmEnviroment,
      });
    });
  }
}
