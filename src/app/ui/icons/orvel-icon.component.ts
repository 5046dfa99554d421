import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** A glyph, plain or in a filled box. Without a title it is decoration: screen readers pass it over. */
@Component({
  selector: 'orvel-icon',
  template: `
    @if (type() === 'filled') {
      <span class="icon icon__container" [title]="iconTitle()" [attr.role]="iconTitle() ? 'img' : null">
        <i [class]="['orvel-icon-' + icon(), color() ? 'c--' + color() : '']"></i>
      </span>
    } @else {
      <i
        class="icon"
        [class]="'orvel-icon-' + icon()"
        [title]="iconTitle()"
        [attr.role]="iconTitle() ? 'img' : null"
      ></i>
    }
  `,
  styleUrl: './orvel-icon.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OrvelIconComponent {
  readonly icon = input<string>();
  readonly type = input('default');
  readonly color = input<string>();
  readonly iconTitle = input('');
}
