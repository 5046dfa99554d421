import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  computed,
  inject,
  input,
} from '@angular/core';
import { I18nPipe, I18nService } from '@app/core';
import { ButtonComponent } from '@app/ui/components';
import { LoadedParts } from './loaded-parts';

/** Names what a page is missing, and has the user try again. */
@Component({
  selector: 'orvel-missing-parts',
  imports: [ButtonComponent, I18nPipe],
  template: `
    @if (names(); as names) {
      <div class="bg--warning-100 c--warning-400">
        <p>{{ 'common.not-loaded' | i18n: { names } }}</p>
        <orvel-button size="small" [disabled]="isLoading()" (click)="retry()">
          {{ 'common.try-again' | i18n }}
        </orvel-button>
      </div>
    }
  `,
  styles: `
    :host {
      position: sticky;
      top: 0;
      z-index: 1;
      display: block;
      outline: none;
    }

    :host(:empty) {
      position: absolute; /* it has no room, but can keep the focus */
    }

    div {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: var(--orvel-space-8) var(--orvel-space-16);
      padding: var(--orvel-space-8) var(--orvel-space-12);
      border-radius: var(--orvel-radius-item);
      font: var(--orvel-text-body);
    }

    p {
      flex: 1 1 16rem;
    }
  `,
  host: { role: 'status', tabindex: '-1' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MissingPartsComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly i18n = inject(I18nService);

  readonly of = input.required<LoadedParts>();

  protected readonly names = computed(() =>
    this.of()
      .missing()
      .map(({ name }) => this.i18n.translate(name))
      .join(', '),
  );
  protected readonly isLoading = computed(() =>
    this.of()
      .missing()
      .some(({ answer }) => answer.isLoading()),
  );

  constructor() {
    afterRenderEffect(() => {
      if (this.names() && !this.isLoading() && document.activeElement === this.host)
        this.host.querySelector('button')!.focus({ preventScroll: true });
    });
  }

  /** The pressed button goes, and would take the focus with it. */
  protected retry(): void {
    this.host.focus({ preventScroll: true });
    this.of().retry();
  }
}
