import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { FileLink } from '@app/core';
import { FileItemComponent } from '@app/ui/components';
import { ExampleComponent } from '../example.component';

const PICTURE = 'assets/images/shared/empty-state/empty-state-learning.png';

@Component({
  selector: 'gallery-files',
  imports: [ExampleComponent, FileItemComponent],
  template: `
    <gallery-example name="Records">
      <div>
        <orvel-file-item mainIconType="file-pdf" [download]="certificate" />
        <orvel-file-item
          bgColor="white"
          [download]="longName"
          [showBorder]="true"
          [displayRemoveBtn]="true"
        />
        <orvel-file-item [download]="{ name: 'No address', url: '' }" [displayDownloadBtn]="false" />
        <orvel-file-item [download]="picture" [showImagePreview]="true" />
      </div>
    </gallery-example>
    <gallery-example name="Picked on the device">
      <div>
        <label>Pick files <input #picker type="file" multiple (change)="pick(picker.files)" /></label>
        @for (file of picked(); track file) {
          <orvel-file-item
            [download]="file"
            [displayRemoveBtn]="true"
            [showImagePreview]="file.type.startsWith('image/')"
            (deleted)="drop($event)"
          />
        }
      </div>
    </gallery-example>
  `,
  styles: `
    div {
      flex: 1;
      min-width: 0;
    }

    label {
      display: block;
      margin-bottom: var(--orvel-space-16);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class FilesSection {
  protected readonly certificate: FileLink = {
    name: 'First aid certificate.pdf',
    size: 640,
    url: 'assets/licences/icons.txt',
  };
  protected readonly longName: FileLink = {
    name: 'Opening times of all restaurants and bars in the summer season.png',
    size: '120',
    url: PICTURE,
  };
  protected readonly picture: FileLink = { name: 'Books.png', url: PICTURE };
  protected readonly picked = signal<File[]>([]);

  protected pick(files: FileList | null): void {
    this.picked.update((picked) => [...picked, ...(files ?? [])]);
  }

  protected drop(file: File | FileLink): void {
    this.picked.update((picked) => picked.filter((other) => other !== file));
  }
}
