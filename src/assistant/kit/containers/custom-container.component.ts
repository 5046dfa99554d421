import {
  ChangeDetectionStrategy,
  Component,
  afterNextRender,
  input,
  linkedSignal,
  output,
  signal,
} from '@angular/core';
import { IconComponent } from '../icon/icon.component';

/** A section with a title. With folding, a tap anywhere on its head opens and closes it. */
@Component({
  selector: 'qzv-ai-custom-container',
  imports: [IconComponent],
  templateUrl: './custom-container.component.html',
  styleUrl: './custom-container.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[attr.title]': 'null' },
})
export class CustomContainerComponent {
  readonly title = input('');
  readonly hasFolding = input(false);
  readonly folded = input(false);
  readonly folding = output<boolean>();

  protected readonly isFolded = linkedSignal(this.folded);
  /** What is open from the start needn't open. */
  protected readonly isAnimated = signal(false);

  constructor() {
    afterNextRender(() => setTimeout(() => this.isAnimated.set(true)));
  }

  protected changeFold(): void {
    if (!this.hasFolding()) return;
    this.isFolded.update((isFolded) => !isFolded);
    this.folding.emit(this.isFolded());
  }
}
