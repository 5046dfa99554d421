import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { OutsideAddressService } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import { PostFile } from '../feed.models';

const ICONS: [type: string, icon: string][] = [
  ['image', 'image'],
  ['video', 'play-1'],
  ['application/pdf', 'file-pdf'],
];

/** A file that came with a post. */
@Component({
  selector: 'orvel-download-item',
  imports: [OrvelIconComponent],
  template: `
    <button type="button" (click)="downloadFile()">
      <orvel-icon type="filled" [icon]="getIconType()" />
      <span>{{ file().name }}</span>
      <orvel-icon type="filled" icon="import" color="base-300" />
    </button>
  `,
  styles: `
    :host {
      --orvel-icon-background: none;

      display: block;
    }

    button {
      display: flex;
      flex-wrap: wrap; // large letters need the whole line
      align-items: center;
      gap: var(--orvel-space-16);
      width: 100%;
      min-height: 5.6rem;
      padding: var(--orvel-space-8) var(--orvel-space-16);
      border-radius: var(--orvel-radius-item);
      background: var(--orvel-color-base-50);
      color: var(--orvel-text-color-secondary);
    }

    span {
      flex: 1 1 10rem;
      min-width: 0;
      color: var(--orvel-text-color);
      font: var(--orvel-text-label);
      overflow-wrap: anywhere;
      text-align: start;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DownloadItemComponent {
  private readonly outsideAddressService = inject(OutsideAddressService);

  readonly file = input.required<PostFile>();

  protected getIconType(): string {
    const { contentType } = this.file();
    return ICONS.find(([type]) => contentType.includes(type))?.[1] ?? 'file';
  }

  protected downloadFile(): void {
    void this.outsideAddressService.open(this.file().url);
  }
}
