import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe, SettingsService, UserInfo } from '@app/core';
import { AvatarInfoComponent, ButtonComponent } from '@app/ui/components';

/** Who somebody is, and how often they were praised. */
@Component({
  selector: 'orvel-profile-info',
  imports: [AvatarInfoComponent, ButtonComponent, I18nPipe],
  template: `
    @let user = userInfo();
    <orvel-avatar-info
      mode="thumbnail"
      direction="column"
      infoSize="l"
      size="xxl"
      [thumbnailUrl]="user.avatarUrl"
      [initials]="user.initials"
      [fullName]="user.name"
      [ocupation]="user.jobTitle"
      [businessUnit]="user.companyName"
      [hideStatus]="true"
      [showDefaultThemeBackground]="hasDefaultTheme()"
    />
    @if (hasRecognitions || hasReviews) {
      <dl>
        <!-- Called the same in every language. -->
        @if (hasRecognitions) {
          <div>
            <dt>Recognitions</dt>
            <dd>{{ user.recognitionsCount }}</dd>
          </div>
        }
        @if (hasReviews) {
          <div>
            <dt>Customer Reviews</dt>
            <dd>{{ user.reviewsCount }}</dd>
          </div>
        }
      </dl>
    }
    @if (canRecognize()) {
      <orvel-button (click)="recognize.emit()">{{ 'common.recognise' | i18n }}</orvel-button>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--orvel-space-24);
      padding: 24px 16px;
      border-radius: var(--orvel-radius-card);
      background: var(--orvel-surface-color);
      box-shadow: var(--orvel-shadow-1);
      text-align: center;
    }

    dl {
      display: grid;
      grid-auto-columns: minmax(0, 1fr);
      grid-auto-flow: column;
    }

    div {
      display: flex;
      flex-direction: column-reverse;

      + div {
        border-left: 1px solid var(--orvel-border-color);
      }
    }

    dt {
      color: var(--orvel-text-color-secondary);
    }

    dd {
      color: var(--orvel-text-color-heading);
      font: var(--orvel-text-figure);
      font-size: 2.8rem;
      line-height: 3.6rem;
    }

    orvel-button {
      --orvel-button-width: 100%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProfileInfoComponent {
  private readonly settingsService = inject(SettingsService);

  readonly userInfo = input.required<UserInfo>();
  readonly canRecognize = input(false);
  readonly recognize = output();

  protected readonly hasDefaultTheme = toSignal(this.settingsService.defaultThemeColorApplied$, {
    requireSync: true,
  });
  protected readonly hasRecognitions = this.settingsService.isSettingEnabled('recognitions');
  protected readonly hasReviews = this.settingsService.isSettingEnabled('reviews');
}
