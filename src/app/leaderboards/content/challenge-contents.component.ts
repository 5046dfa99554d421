import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { I18nPipe, I18nService, NotificationService, PlatformService } from '@app/core';
import { ResourceManagementService } from '@app/learning';
import { ButtonComponent, OrvelIconComponent } from '@app/ui/components';
import { CountdownComponent } from '@app/widgets/components';
import { OrdinalSuffixPipe } from '../ranking/ordinal-suffix.pipe';
import { ChallengeContent } from './leaderboard-contents';

/** What a challenge is about, how the user stands in it, and the way to play it. */
@Component({
  selector: 'orvel-challenge-contents',
  imports: [ButtonComponent, CountdownComponent, I18nPipe, OrdinalSuffixPipe, OrvelIconComponent],
  templateUrl: './challenge-contents.component.html',
  styleUrl: './challenge-contents.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChallengeContentsComponent {
  private readonly notificationService = inject(NotificationService);
  private readonly resourceManagementService = inject(ResourceManagementService);
  private readonly culture = inject(I18nService).getCurrentCulture();

  readonly data = input.required<ChallengeContent>();
  /** The user is back from the challenge, perhaps with more points. */
  readonly played = outputFromObservable(this.resourceManagementService.moduleReturns$);

  protected readonly isMobile = inject(PlatformService).isMobile;
  protected readonly points = computed(() =>
    this.data().points?.toLocaleString(this.culture, { maximumFractionDigits: 0 }),
  );

  /** In the tap itself, or the browser refuses the window. */
  protected launchModuleContent(address: string): void {
    this.notificationService.showOutcome(this.resourceManagementService.launchModule(address));
  }
}
