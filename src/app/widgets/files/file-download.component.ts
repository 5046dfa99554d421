import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { CaptionPipe, FileLink, OutsideAddressService } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';

/** Files to read only, each with the title that says whose they are. */
@Component({
  selector: 'orvel-file-download',
  imports: [CaptionPipe, OrvelIconComponent],
  templateUrl: './file-download.component.html',
  styleUrl: './file-rows.scss',
  styles: `
    .file {
      width: 100%;
      text-align: start;
    }

    .text {
      display: grid;
      flex: 1 1 10rem;
      min-width: 0;
    }

    .title {
      font: var(--orvel-text-body-small);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[attr.title]': 'null' },
})
export class FileDownloadComponent {
  private readonly outsideAddressService = inject(OutsideAddressService);

  readonly files = input<FileLink[]>();
  readonly title = input<string>();

  protected open({ url }: FileLink): void {
    void this.outsideAddressService.open(url);
  }
}
