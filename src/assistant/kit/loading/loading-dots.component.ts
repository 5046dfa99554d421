import { ChangeDetectionStrategy, Component, input } from '@angular/core';

@Component({
  selector: 'qzv-ai-loading-dots',
  template: `<i></i><i></i><i></i>`,
  styles: `
    @use '../palette' as *;

    :host {
      --dark: #{$grey-500};
      --light: #{$grey-200};

      display: inline-flex;
      gap: 4px;
      padding-inline: 2px;
    }

    :host(.--brand-color) {
      --dark: #{$brand-300};
      --light: #{$brand-100};
    }

    i {
      width: 10px;
      height: 10px;
      border-radius: 50%;
      background: var(--dark);
      animation: pulse 1.4s ease-in-out infinite;

      &:nth-child(1) {
        animation-delay: -0.32s;
      }

      &:nth-child(2) {
        animation-delay: -0.16s;
      }
    }

    @keyframes pulse {
      0%,
      80%,
      100% {
        scale: 0;
        background: var(--light);
      }

      40% {
        scale: 1;
        background: var(--dark);
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.--brand-color]': 'brandColor()' },
})
export class LoadingDotsComponent {
  readonly brandColor = input(false);
}
