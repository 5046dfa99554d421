import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { AnimationDirective } from '@app/ui/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-animations',
  imports: [AnimationDirective, ExampleComponent],
  templateUrl: './animations.section.html',
  styles: `
    .stage {
      flex: 1 0 100%;
      height: 24rem;
      overflow: clip;
      border-radius: var(--orvel-radius-item);
      background: var(--orvel-color-base-50);
    }

    .panel {
      display: grid;
      gap: var(--orvel-space-8);
      align-content: center;
      justify-items: center;
      height: 100%;
      background: var(--orvel-color-brand);
      color: var(--orvel-color-brand-contrast);
      font: var(--orvel-text-label);
    }

    button {
      padding: var(--orvel-space-8) var(--orvel-space-16);
      border: 1px solid var(--orvel-border-color);
      border-radius: var(--orvel-button-radius);
      font: var(--orvel-text-label);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class AnimationsSection {
  protected readonly items = ['Home', 'Learning', 'Career', 'Company', 'Profile'];
  protected readonly panels = (['dropDownFilterMenu', 'dropDownMenu', 'slideInOut'] as const).map((name) => ({
    name,
    isShown: signal(true),
  }));
  protected readonly areFiltersShown = signal(true);
  protected readonly isExpanded = signal(true);
}
