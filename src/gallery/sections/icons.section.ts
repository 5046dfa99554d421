import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { ButtonComponent, OrvelIconComponent } from '@app/ui/components';
import set from '../../../scripts/icons.json';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-icons',
  imports: [ButtonComponent, ExampleComponent, OrvelIconComponent],
  template: `
    <gallery-example name="Sizes">
      @for (size of [14, 16, 20, 22, 24, 28, 40]; track size) {
        <orvel-icon icon="calendar-check" [style.--orvel-icon-font-size.px]="size" />
      }
    </gallery-example>
    <gallery-example name="Filled">
      <orvel-icon type="filled" icon="star-fill" color="brand-contrast" />
      <orvel-icon class="box" type="filled" icon="briefcase" color="brand-text" />
      <orvel-icon class="box ring" type="filled" icon="trash" color="error" iconTitle="Delete" />
    </gallery-example>
    <gallery-example name="By class, in a text">
      <p>Booked for Tuesday <i class="orvel-icon-check c--success"></i> at the Marina Hotel</p>
    </gallery-example>
    <gallery-example class="wide" name="On the screens">
      @for (name of screens; track name) {
        <figure><orvel-icon [icon]="name" />{{ name }}</figure>
      }
    </gallery-example>
    <gallery-example class="wide" name="Fetched on first use">
      @for (name of shownOthers(); track name) {
        <figure><orvel-icon [icon]="name" />{{ name }}</figure>
      } @empty {
        <orvel-button [style]="'secondary'" (click)="shownOthers.set(others)">
          Show {{ others.length }} more
        </orvel-button>
      }
    </gallery-example>
  `,
  styles: `
    .box {
      --orvel-icon-size: 4rem;
      --orvel-icon-font-size: 2.2rem;
      --orvel-icon-boarder-radius: 12px;
      --orvel-icon-background: var(--orvel-color-brand-100);
    }

    .ring {
      --orvel-icon-border: 2px;
      --orvel-icon-boder-color: var(--orvel-color-error);
      --orvel-icon-background: var(--orvel-color-error-100);
    }

    figure {
      display: grid;
      justify-items: center;
      gap: var(--orvel-space-8);
      width: 108px;
      padding: var(--orvel-space-8) 0;
      font: var(--orvel-text-body-extra-small);
      text-align: center;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class IconsSection {
  protected readonly screens = [...set.firstPaint, ...set.screens].sort();
  protected readonly others = Object.keys(set.icons).filter((name) => !this.screens.includes(name));
  protected readonly shownOthers = signal<string[]>([]);
}
