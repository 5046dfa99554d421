import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { I18nPipe, NotificationService } from '@app/core';
import { ResourceManagementService } from '@app/learning';
import { AccessibilityIds, Tile } from '@app/tiles';
import { OrvelIconComponent } from '@app/ui/components';
import { DocumentLibraryService } from '../frame/document-library.service';

/** One line for a noticeboard, a download or a certificate. It fills the frame of a tile, which has the focus. */
@Component({
  selector: 'orvel-tile-basic',
  imports: [I18nPipe, OrvelIconComponent],
  template: `
    <!-- eslint-disable-next-line @angular-eslint/template/click-events-have-key-events, @angular-eslint/template/interactive-supports-focus -- The frame turns the Enter key into a click here. -->
    <div class="row" [id]="triggerId" (click)="clickOnTile()">
      <h3 class="one-line" [attr.title]="label()">{{ label() }}</h3>
      <!-- Others see it from the colour of the frame. -->
      <span class="visually-hidden">{{ tile().status }}</span>
      @if (tile().signoffRequired) {
        <orvel-icon icon="alert" [iconTitle]="'common.sign-off-required' | i18n" />
      }
    </div>
  `,
  styles: `
    .row {
      --orvel-icon-color: var(--orvel-color-warning-400);

      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: var(--orvel-space-8);
      height: 100%;
    }

    h3 {
      font: var(--orvel-text-heading-4);
      letter-spacing: 0;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileBasicComponent {
  private readonly libraryService = inject(DocumentLibraryService);
  private readonly notificationService = inject(NotificationService);
  private readonly resourceManagementService = inject(ResourceManagementService);

  readonly tile = input.required<Partial<Tile>>();

  protected readonly triggerId = AccessibilityIds.masterTileTrigger;
  protected readonly label = computed(() => {
    const { type = '', title, name } = this.tile();
    if (type === 'noticeboard') return title;
    return ['download', 'certificate'].includes(type) ? name : '';
  });

  protected clickOnTile(): void {
    const { type, url = '' } = this.tile();
    if (type === 'noticeboard') return this.libraryService.navigateToNoticeboard(this.tile());
    this.notificationService.showOutcome(
      type === 'download'
        ? this.resourceManagementService.launchModuleDownload(url)
        : this.resourceManagementService.launchModuleCertificate(url),
    );
  }
}
