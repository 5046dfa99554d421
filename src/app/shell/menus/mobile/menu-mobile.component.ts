import { AsyncPipe } from '@angular/common';
import {
  CUSTOM_ELEMENTS_SCHEMA,
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  DestroyRef,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { EventType, Router, RouterLink } from '@angular/router';
import { Observable, filter, firstValueFrom, map } from 'rxjs';
import {
  EnabledMenuItemsPipe,
  I18nPipe,
  InitializationService,
  MenuService,
  NavigationLink,
  Operator,
  PushNotificationService,
  onStepBack,
  whenIdle,
} from '@app/core';
import { AnimationDirective } from '@app/ui/components';
import { MenuMobileItemComponent } from './menu-mobile-item.component';
import { MenuMoreComponent } from './menu-more.component';

async function endOfNavigation({ currentNavigation, events }: Router): Promise<void> {
  const ends = [EventType.NavigationEnd, EventType.NavigationCancel, EventType.NavigationError];
  if (currentNavigation()) await firstValueFrom(events.pipe(filter(({ type }) => ends.includes(type))));
}

/** The bottom bar of narrow windows, with the panel for all that has no room in it. */
@Component({
  selector: 'orvel-menu-mobile',
  imports: [
    AnimationDirective,
    AsyncPipe,
    EnabledMenuItemsPipe,
    I18nPipe,
    MenuMobileItemComponent,
    MenuMoreComponent,
    RouterLink,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA], // the assistant's button
  templateUrl: './menu-mobile.component.html',
  styleUrl: './menu-mobile.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MenuMobileComponent {
  private readonly router = inject(Router);

  readonly options$ = input.required<Observable<NavigationLink[]>>();
  readonly operators = input<Operator[]>([]);
  readonly logoutEvent = output();

  /** A new list each time: the menu service changes its own in place, which an input doesn't notice. */
  protected readonly sections = toSignal(
    inject(MenuService).currentMoreMenuObs.pipe(map((sections) => [...sections])),
    { initialValue: [] },
  );
  protected readonly displayMenuMore = signal(false);

  constructor() {
    onStepBack(() => this.setDisplay(false), this.displayMenuMore);
    // A notification opens its screen, which the panel would cover.
    inject(PushNotificationService)
      .forceCloseDrawer$.pipe(takeUntilDestroyed())
      .subscribe(() => this.setDisplay(false));

    const document = inject(DOCUMENT);
    const { awaitsLegalNotice } = inject(InitializationService); // for which the menus make room
    const coversPage = computed(() => this.displayMenuMore() && !awaitsLegalNotice());
    // Nobody sees the page behind the panel, so nobody should get there by keyboard or screen reader.
    effect((onCleanup) => {
      const page = coversPage() && document.querySelector('main');
      if (!page) return;
      // The browser goes through the whole page for this: the panel comes first, and a page that is left is spared.
      const covered = new Promise<void>(whenIdle).then(() => (page.inert = coversPage()));
      const uncover = async () => {
        await covered;
        await endOfNavigation(this.router);
        page.inert = coversPage();
      };
      onCleanup(() => void uncover());
    });
    inject(DestroyRef).onDestroy(() => this.setDisplay(false)); // a wide window has another menu
  }

  protected setDisplay(isShown: boolean): void {
    this.displayMenuMore.set(isShown);
  }

  /** Marks an entry with the tap on it, not with its page: a slow phone needs a moment for that. */
  protected leadsHere({ link }: NavigationLink): boolean {
    const address = String(this.router.currentNavigation()?.extractedUrl ?? this.router.url);
    return `${address.split(/[?#]/)[0]}/`.startsWith(`${link}/`);
  }

  protected closeMore(opener: HTMLElement): void {
    this.setDisplay(false);
    opener.focus();
  }
}
