import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { I18nPipe, NotificationService, SessionService, ShareRecordsUser } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { takeUntil } from 'rxjs';
import { ProfileService } from './profile.service';

/** Former companies whose learning records can be copied, each until that is done. */
@Component({
  selector: 'orvel-share-training-records',
  imports: [I18nPipe, LoadingComponent, OrvelIconComponent],
  template: `
    @for (record of records.value(); track record) {
      @let isBusy = recordsBeingCopied().includes(record);
      <button type="button" [attr.aria-disabled]="isBusy" (click)="shareRecords(record)">
        <span>{{ 'profile.share-record' | i18n: { companyName: record.companyName } }}</span>
        <orvel-icon [class.spin]="isBusy" [icon]="isBusy ? 'spinner' : 'arrow-right'" />
      </button>
    }
    <orvel-loading [of]="records" />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--orvel-space-12);
    }

    button {
      --orvel-icon-font-size: 2rem;

      display: flex;
      justify-content: space-between;
      align-items: center;
      gap: var(--orvel-space-16);
      min-height: 5.6rem;
      padding: 12px 16px;
      border-radius: var(--orvel-radius-card);
      background: var(--orvel-surface-color);
      box-shadow: var(--orvel-shadow-1);
      color: var(--orvel-color-brand-text);
      font: var(--orvel-text-label);
      text-align: start;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ShareTrainingRecordsComponent {
  private readonly notificationService = inject(NotificationService);
  private readonly profileService = inject(ProfileService);
  private readonly session = inject(SessionService);

  protected readonly records = new Loaded(() => this.profileService.getShareableRecords());
  protected readonly recordsBeingCopied = signal<readonly ShareRecordsUser[]>([]);

  protected shareRecords(record: ShareRecordsUser): void {
    if (this.recordsBeingCopied().includes(record)) return;
    this.recordsBeingCopied.update((records) => [...records, record]);
    const copying = this.profileService.shareRecords(record.copyTrainingUrl);
    copying.pipe(takeUntil(this.session.ended$)).subscribe((isShared) => {
      this.recordsBeingCopied.update((records) => without(records, record));
      if (isShared) this.records.value.update((records = []) => without(records, record));
      this.notificationService.showToast(
        isShared ? 'success' : 'error',
        isShared ? 'profile.message.shared-record' : 'common.error',
      );
    });
  }
}

const without = (records: readonly ShareRecordsUser[], one: ShareRecordsUser) =>
  records.filter((record) => record !== one);
