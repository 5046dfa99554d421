import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { OrvelIconComponent } from '@app/ui/components';

/** Says what kind of item a card shows, or a state of it. */
@Component({
  selector: 'orvel-subtile-type',
  imports: [OrvelIconComponent],
  template: `
    <orvel-icon type="filled" color="brand-text" [icon]="icon()" />
    <p [class]="'c--' + textColor()">{{ title() }}</p>
  `,
  styles: `
    :host {
      --orvel-icon-size: 3.5rem;
      --orvel-icon-font-size: 2.3rem;
      --orvel-icon-background: var(--orvel-color-brand-100);
      --orvel-icon-boarder-radius: var(--orvel-radius-control);

      display: flex;
      align-items: center;
      gap: var(--orvel-space-8);
    }

    p {
      font: var(--orvel-text-heading-4);
    }
  `,
  host: { '[attr.title]': 'null' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SubtileTypeComponent {
  readonly title = input('');
  readonly icon = input('close');
  /** A colour of the palette. */
  readonly titleColor = input('brand');

  // A light brand colour could not be read on white.
  protected readonly textColor = computed(() =>
    this.titleColor() === 'brand' ? 'brand-text' : this.titleColor(),
  );
}
