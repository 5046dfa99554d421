import { Directive, inject } from '@angular/core';
import { Router } from '@angular/router';
import { NavigationLinks } from '@app/core';

/** Has the mentions in a text lead to the profiles of the colleagues. */
@Directive({
  selector: '[orvelNavigateToProfile]',
  host: { '(click)': 'goToProfile($event.target)', '(keydown.enter)': 'goToProfile($event.target)' },
})
export class NavigateToProfileDirective {
  private readonly router = inject(Router);

  protected goToProfile(target: EventTarget | null): void {
    if (!(target instanceof HTMLElement) || target.className !== 'mention') return;
    const id = target.dataset.mentionId;
    if (id) void this.router.navigate([NavigationLinks.Profile.link, id]);
  }
}
