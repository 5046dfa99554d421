import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  afterRenderEffect,
  computed,
  inject,
  input,
  linkedSignal,
  output,
} from '@angular/core';
import { I18nPipe, painted } from '@app/core';
import { PageTitleService } from '@app/ui';
import { ButtonComponent } from '@app/ui/components';

const PICTURES = '/assets/images/shared/empty-state/';

/** What keeps the focus for the next "Try again", if there is one. */
const keepers = new WeakSet<Element>();

/** Stands where a list would: there is nothing in it, or it couldn't be loaded. Its texts are translation keys; its button may have an icon. */
@Component({
  selector: 'orvel-empty-state',
  imports: [ButtonComponent, I18nPipe],
  template: `
    @let content = shown();
    @if (hasPicture()) {
      <img alt="" width="132" height="132" [src]="content.imageUrl" (error)="hasPicture.set(false)" />
    }
    @if (isPageTitle()) {
      <h1>{{ content.title | i18n }}</h1>
    } @else {
      <h2>{{ content.title | i18n }}</h2>
    }
    @if (content.subtitle; as subtitle) {
      <p>{{ subtitle | i18n }}</p>
    }
    @if (content.action; as action) {
      <orvel-button size="medium" (click)="act()"><ng-content />{{ action | i18n }}</orvel-button>
    }
  `,
  styles: `
    :host {
      display: grid;
      justify-items: center;
      gap: var(--orvel-space-8);
      padding: var(--orvel-empty-state-padding, var(--orvel-space-32) var(--orvel-space-24));
      text-align: center;
    }

    img {
      display: var(--orvel-empty-state-picture-display, block);
      margin-bottom: var(--orvel-space-16);
      object-fit: contain;
    }

    h1 {
      font: var(--orvel-text-heading-2);
    }

    p {
      max-width: 40ch;
      color: var(--orvel-text-color-secondary);
      font: var(--orvel-text-reading);
      text-wrap: pretty;
    }

    orvel-button {
      margin-top: var(--orvel-space-16);
    }
  `,
  host: { '[attr.title]': 'null' }, // or the browser shows it as a hint everywhere
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EmptyStateComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly pageTitle = inject(PageTitleService);

  readonly imageUrl = input(`${PICTURES}empty-state-explore.png`);
  readonly title = input('common.empty.title');
  readonly subtitle = input('');
  readonly action = input('');
  readonly onAction = output();

  /** Says so instead of the texts above, and offers to try again. */
  readonly hasFailed = input(false);
  readonly onRetry = output();

  protected readonly shown = computed(() =>
    this.hasFailed()
      ? {
          imageUrl: `${PICTURES}empty-state-retry.svg`,
          title: 'common.error',
          subtitle: '',
          action: 'common.try-again',
        }
      : { imageUrl: this.imageUrl(), title: this.title(), subtitle: this.subtitle(), action: this.action() },
  );

  /** A page whose title was to come with its content has none. */
  protected readonly isPageTitle = computed(
    () => this.hasFailed() && !!document.querySelector('main:not(:has(h1))'),
  );

  /** Without a connection there may be none. */
  protected readonly hasPicture = linkedSignal(() => !!this.shown().imageUrl);

  constructor() {
    afterRenderEffect(() => {
      if (this.hasFailed()) void this.fetchFocus();
    });
  }

  protected act(): void {
    if (!this.hasFailed()) return this.onAction.emit();
    // The pressed button goes, and would take the focus with it.
    this.destroyRef.onDestroy(() => void this.leaveFocus());
    this.onRetry.emit();
  }

  private async leaveFocus(): Promise<void> {
    await this.pageTitle.takeFocus();
    keepers.add(document.activeElement!);
  }

  /** The last try has failed too. */
  private async fetchFocus(): Promise<void> {
    await painted();
    if (keepers.delete(document.activeElement!))
      this.host.querySelector('button')!.focus({ preventScroll: true });
  }
}
