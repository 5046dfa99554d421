import { ChangeDetectionStrategy, Component } from '@angular/core';

@Component({
  selector: 'qzv-ai-spinner',
  template: '',
  styles: `
    :host {
      display: block;
      flex: none;
      width: 18px;
      height: 18px;
      border: 2px solid;
      border-bottom-color: transparent;
      border-radius: 50%;
      animation: turn 1s linear infinite;
    }

    @keyframes turn {
      to {
        rotate: 1turn;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SpinnerComponent {}
