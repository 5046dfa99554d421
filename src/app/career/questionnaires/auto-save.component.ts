import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { I18nService, OrvelDatePipe } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import { AutoSaveEvent, AutoSaveService, AutoSaveStatus } from './auto-save.service';

/** Says in the head of a page whether the latest answers are stored. */
@Component({
  selector: 'orvel-auto-save',
  imports: [OrvelIconComponent],
  template: `
    @if (saveAction(); as action) {
      <p [class.loading]="action.type === Status.loading">
        <orvel-icon [icon]="icon()" />
        {{ text() }}
      </p>
    }
  `,
  styles: `
    p {
      --orvel-icon-font-size: 1.4rem;

      display: flex;
      align-items: center;
      gap: 0.6rem;
      color: var(--orvel-text-color-secondary);
      font: var(--orvel-text-body-small);
    }

    .loading {
      color: var(--orvel-color-brand-text);
    }

    .loading orvel-icon {
      animation: turn 1s linear infinite;
    }

    @keyframes turn {
      to {
        rotate: 180deg;
      }
    }

    :host(.mobile) p {
      --orvel-icon-font-size: 1.2rem;

      text-align: end;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { role: 'status', '[class]': 'mode()' },
})
export class AutoSaveComponent {
  private readonly datePipe = inject(OrvelDatePipe);
  private readonly i18n = inject(I18nService);

  readonly mode = input<'desktop' | 'mobile'>('desktop');

  protected readonly Status = AutoSaveStatus;
  protected readonly saveAction = inject(AutoSaveService).saveAction;
  protected readonly icon = computed(() => {
    const type = this.saveAction()?.type;
    if (type === AutoSaveStatus.loading) return 'arrow-swap-clockwise';
    return type === AutoSaveStatus.error ? 'unsaved' : 'save-check';
  });
  protected readonly text = computed(() => {
    const action = this.saveAction();
    if (!action) return '';
    const texts = this.describe(action);
    if (this.mode() === 'desktop') return texts.map((text) => this.i18n.translate(text)).join(' ');
    return this.i18n.translate(action.type === AutoSaveStatus.lastSave ? 'common.saved' : texts[0]);
  });

  private describe({ type, time }: AutoSaveEvent): string[] {
    const savedAt = time ? [this.datePipe.transform(time, 'dayTime')] : [];
    switch (type) {
      case AutoSaveStatus.loading:
        return ['common.autosaving'];
      case AutoSaveStatus.justCompleted:
        return ['common.autosaved', 'common.just-now'];
      case AutoSaveStatus.time:
        return ['common.autosaved', ...savedAt];
      case AutoSaveStatus.lastSave:
        return ['common.autosave-last', ...savedAt];
      case AutoSaveStatus.error:
        return time
          ? ['common.autosave-error', '-', 'common.autosave-last', ...savedAt]
          : ['common.autosave-error'];
    }
  }
}
