/*
 * Loads the records that can be copied and shows a button for each. A press posts the record's
 * address; while that runs its button is marked busy, and after success the row is taken out of
 * the loaded list without asking the server again. The address doubles as the key that ties a
 * request to its row, so several rows can be busy independently.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe, Sending, ShareRecordsUser } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { ProfileService } from './profile.service';

/** Former companies whose learning records can be copied, each until that is done. */
@Component({
  selector: 'orvel-share-training-records',
  imports: [I18nPipe, LoadingComponent, OrvelIconComponent],
  template: `
    @for (record of records.value(); track record) {
      @let isBusy = copying.isSending(record.copyTrainingUrl);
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
  private readonly profileService = inject(ProfileService);

  protected readonly records = new Loaded(() => this.profileService.getShareableRecords());
  protected readonly copying = new Sending('training records');

  /**
   * Two records with the same address would be busy together and leave together, since nothing
   * else tells them apart here.
   */
  protected shareRecords({ copyTrainingUrl: about }: ShareRecordsUser): void {
    // The button is marked disabled for assistive technology but can still be clicked, so a press
    // on a busy row gets this far; the key lets the sending recognise it as already under way.
    this.copying.send(this.profileService.shareRecords(about), {
      about,
      success: 'profile.message.shared-record',
      // Filtering keeps the remaining objects themselves, and as the rows are tracked by object,
      // their buttons stay in place. A list without a value stays that way.
      onSuccess: () =>
        this.records.value.update((records) =>
          records?.filter(({ copyTrainingUrl }) => copyTrainingUrl !== about),
        ),
    });
  }
}
