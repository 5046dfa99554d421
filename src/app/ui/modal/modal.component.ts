/*
 * Renders the box of one dialog around a text, a template or a component. The constructor takes
 * the content from the ModalRef: what is ready goes into the content signal at once, a promise
 * when it resolves, and TryAgainComponent takes its place when it fails or is late. The signal
 * decides how the content is rendered and whether the user may close the dialog. After rendering,
 * the dialog gets its name and the focus.
 */
import { CdkTrapFocus } from '@angular/cdk/a11y';
import { NgComponentOutlet, NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  TemplateRef,
  ViewEncapsulation,
  afterEveryRender,
  afterRenderEffect,
  computed,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ANSWER_TIMEOUT_MS, I18nPipe, NotificationService, onStepBack } from '@app/core';
import { from, timeout } from 'rxjs';
import { OrvelIconComponent } from '../icons/orvel-icon.component';
import { OrvelSpinnerComponent } from '../loading/orvel-spinner.component';
import { TryAgainComponent } from '../loading/try-again.component';
import { ModalContent, ModalRef } from './modal-ref';

/** Holds one dialog. The page is dimmed at once; the dialog follows as soon as its content is loaded. */
@Component({
  selector: 'orvel-modal',
  imports: [
    CdkTrapFocus,
    I18nPipe,
    NgComponentOutlet,
    NgTemplateOutlet,
    OrvelIconComponent,
    OrvelSpinnerComponent,
  ],
  templateUrl: './modal.component.html',
  styleUrl: './modal.component.scss',
  encapsulation: ViewEncapsulation.None, // the backdrop lies outside this element
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ModalComponent {
  private readonly notifications = inject(NotificationService);
  protected readonly ref = inject(ModalRef);
  private readonly dialog = viewChild<ElementRef<HTMLElement>>('dialog');

  protected readonly toasts = this.notifications.notifier;
  protected readonly context = { close: (data?: unknown) => this.ref.closeRef(data) };
  /**
   * Null as long as a promise is pending.
   */
  protected readonly content = signal<Exclude<ModalContent, Promise<unknown>> | null>(null);
  /**
   * Also says 'component' while the content is null, so it can't tell whether anything has
   * arrived.
   */
  protected readonly contentType = computed(() => {
    const content = this.content();
    if (typeof content === 'string') return 'string';
    return content instanceof TemplateRef ? 'template' : 'component';
  });

  /** Where only the content may close the dialog, something has to when there is none. */
  protected readonly canClose = computed(
    () => this.ref.backdropClose || this.content() === TryAgainComponent,
  );

  constructor() {
    const { content } = this.ref;
    if (content instanceof Promise) {
      // A timeout ends in the same error branch as a failed import. Closing the dialog ends the
      // subscription, so late content is ignored.
      from(content)
        .pipe(timeout(ANSWER_TIMEOUT_MS), takeUntilDestroyed())
        .subscribe({ next: this.content.set, error: () => this.offerAnotherTry() });
    } else this.content.set(content);

    // Goes through leave(), so a step back also asks before typed text is lost.
    onStepBack(() => this.ref.leave(), this.canClose);
    // Runs after every render because the heading may come, or change, later than the box.
    afterEveryRender({ write: () => this.nameDialog() });
    // Depends on the dialog element alone, so it takes the focus when the box appears and not
    // again while somebody types in it.
    afterRenderEffect({ write: () => this.dialog()?.nativeElement.focus() });
  }

  /** After its heading; without one, all its text is the name. */
  private nameDialog(): void {
    const dialog = this.dialog()?.nativeElement;
    const title = dialog?.querySelector('h1, h2, h3') ?? dialog;
    dialog?.setAttribute('aria-label', title?.textContent.trim() ?? '');
  }

  private offerAnotherTry(): void {
    this.content.set(TryAgainComponent);
    // With backdropClose off, the ModalRef doesn't listen to the backdrop. This lets the user out
    // when the content failed, reported as 'close' with null.
    this.ref.overlay.backdropClick().subscribe(() => this.ref.leave());
  }
}
