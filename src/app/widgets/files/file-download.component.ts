import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { CaptionPipe, FileLink } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';

/** Files to read only. Each stands under the title, as an entry of its own. */
@Component({
  selector: 'orvel-file-download',
  imports: [CaptionPipe, OrvelIconComponent],
  templateUrl: './file-download.component.html',
  styleUrl: './file-rows.scss',
  styles: 'h4 { margin-block: var(--orvel-space-8); }',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[attr.title]': 'null' },
})
export class FileDownloadComponent {
  readonly files = input<FileLink[]>();
  readonly title = input<string>();
}
