import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import { ProgressStatus, StatusProgressItem } from './status-progress';

const LABELS: Record<ProgressStatus, { icon: string; text: string }> = {
  [ProgressStatus.InProgress]: { icon: 'hourglass', text: 'goals.in-progress-goals' },
  [ProgressStatus.Overdue]: { icon: 'alert', text: 'tile.overdue' },
  [ProgressStatus.Pending]: { icon: 'clock', text: 'common.pending' },
};

/** How much of a list is in progress, overdue and pending. */
@Component({
  selector: 'orvel-status-progress-bar',
  imports: [I18nPipe, OrvelIconComponent],
  template: `
    <ul>
      @for (item of items(); track item.status) {
        @let label = labels[item.status];
        <li [class]="item.status">
          <orvel-icon type="filled" [icon]="label.icon" />
          <p>
            <strong>{{ item.count }}</strong> {{ label.text | i18n }}
          </p>
        </li>
      }
    </ul>
    <div class="bar" aria-hidden="true">
      @for (item of items(); track item.status) {
        @if (item.count) {
          <i [class]="item.status" [style.flex-basis]="item.width"></i>
        }
      }
    </div>
  `,
  styleUrl: './status-progress-bar.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StatusProgressBarComponent {
  readonly items = input<StatusProgressItem[]>([]);

  protected readonly labels = LABELS;
}
