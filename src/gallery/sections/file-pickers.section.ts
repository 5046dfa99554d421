import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { NotificationService } from '@app/core';
import { DragDropComponent, FileDownloadComponent, FileUploadComponent } from '@app/widgets/components';
import { ExampleComponent } from '../example.component';

const STORED = [
  { name: 'Food hygiene certificate, level 2, renewed.pdf', url: '/favicon.svg' },
  { name: 'Waiting for its address.pdf', url: '' },
];

function file(name: string, size: number): File {
  return new File([new Uint8Array(size)], name);
}

@Component({
  selector: 'gallery-file-pickers',
  imports: [
    DragDropComponent,
    ExampleComponent,
    FileDownloadComponent,
    FileUploadComponent,
    ReactiveFormsModule,
  ],
  templateUrl: './file-pickers.section.html',
  styles: `
    orvel-drag-drop,
    orvel-file-upload,
    orvel-file-download {
      flex: 1 1 100%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class FilePickersSection {
  protected readonly notifications = inject(NotificationService);
  protected readonly stored = STORED;
  protected readonly certificates = new FormControl([file('IMG-2026-10-19T10-20-30-123Z.jpg', 700_000)]);
  protected readonly cover = new FormControl([]);
  protected readonly full = new FormControl([file('Menu.pdf', 90_000)]);
  protected readonly attachments = new FormControl([file('Allergen chart.pdf', 840_000)]);
  protected readonly answer = new FormControl([file('First aid certificate.pdf', 640_000)]);
  protected readonly signedOff = new FormControl({
    value: [file('Self-review.docx', 24_000)],
    disabled: true,
  });
}
