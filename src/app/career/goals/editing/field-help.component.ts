import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { I18nPipe, I18nService } from '@app/core';
import { OrvelIconButtonComponent } from '@app/ui/components';
import { OrvelTooltipDirective } from '@app/widgets/components';

/** Says what a field is for. Its texts are translation keys. */
@Component({
  selector: 'orvel-field-help',
  imports: [I18nPipe, OrvelIconButtonComponent, OrvelTooltipDirective],
  template: `
    <orvel-icon-button
      icon="question-circle"
      size="xs"
      orvelTooltip
      [template]="help"
      [aria-label]="name()"
    />
    <ng-template #help>
      <p>{{ heading() | i18n }}</p>
      @for (line of lines(); track line) {
        <p>· {{ line | i18n }}</p>
      }
    </ng-template>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FieldHelpComponent {
  private readonly i18n = inject(I18nService);

  readonly heading = input.required<string>();
  readonly lines = input.required<string[]>();

  protected readonly name = computed(() =>
    [this.i18n.caption(this.heading()), ...this.lines().map((line) => this.i18n.translate(line))].join(' '),
  );
}
