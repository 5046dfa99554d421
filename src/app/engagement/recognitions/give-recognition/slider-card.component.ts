import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import { RecognitionReason } from '../recognition.models';
import { RecognitionService } from '../recognition.service';

/** A reason for a recognition. A tap chooses it. */
@Component({
  selector: 'orvel-slider-card',
  imports: [I18nPipe, OrvelIconComponent],
  template: `
    @let reason = data();
    <button type="button" [attr.aria-pressed]="isSelected()" (click)="select()">
      <img [src]="reason.imageUrl" [alt]="'image-alt.recognition-icon' | i18n" />
      <strong class="one-line">{{ reason.name }}</strong>
      <span class="three-lines">{{ reason.description }}</span>
      @if (isSelected()) {
        <orvel-icon icon="check" />
      }
    </button>
  `,
  styles: `
    button {
      position: relative;
      display: grid;
      align-content: start;
      justify-items: center;
      width: 100%;
      height: 148px;
      padding: 14px 8px 8px;
      border-radius: 12px;
      background: var(--orvel-color-base-50);
      color: var(--orvel-text-color-secondary);
      font: var(--orvel-text-body-extra-small);
      text-align: center;

      &[aria-pressed='true'] {
        background: var(--orvel-color-brand-100);
        box-shadow: inset 0 0 0 2px var(--orvel-color-brand-text);
      }

      &:focus-visible {
        outline-offset: -4px; // the slider cuts off what stands out
      }
    }

    img {
      width: 44px;
      height: 44px;
    }

    strong {
      max-width: 100%;
      margin: 8px 0 2px;
      color: var(--orvel-text-color-heading);
      font: var(--orvel-text-label);
    }

    orvel-icon {
      --orvel-icon-font-size: 1.2rem;

      position: absolute;
      top: 8px;
      right: 8px;
      display: grid;
      place-items: center;
      width: 20px;
      height: 20px;
      border-radius: 50%;
      background: var(--orvel-color-brand);
      color: var(--orvel-color-brand-contrast);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SliderCardComponent {
  private readonly recognitionService = inject(RecognitionService);

  readonly data = input.required<RecognitionReason>();

  private readonly selectedId = toSignal(this.recognitionService.selectedElementId$);
  protected readonly isSelected = computed(() => this.selectedId() === this.data().id);

  protected select(): void {
    this.recognitionService.selectedReasonId.next(this.data().id);
  }
}
