import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { I18nPipe, NavigationLinks, SettingsService } from '@app/core';
import { ButtonComponent } from '@app/ui/components';

/** Congratulates on the last required item, and leads on from there. */
@Component({
  selector: 'orvel-tile-required-complete',
  imports: [ButtonComponent, I18nPipe],
  template: `
    <h3>{{ 'tile-required-complete.title' | i18n }}</h3>
    <p class="subtitle">{{ 'tile-required-complete.subtitle' | i18n }}</p>
    <img src="/assets/images/shared/trophy-illustration.png" [alt]="'image-alt.trophy-illustration' | i18n" />
    <p>{{ 'tile-required-complete.message' | i18n }}</p>
    <orvel-button (click)="navigate()">
      {{
        (additionalLearningEnabled
          ? 'tile-required-complete.keep-learning'
          : 'tile-required-complete.view-learning'
        ) | i18n
      }}
    </orvel-button>
  `,
  styleUrl: './tile-required-complete.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileRequiredCompleteComponent {
  private readonly router = inject(Router);

  protected readonly additionalLearningEnabled = inject(SettingsService).settings?.find(
    ({ featureKey }) => featureKey === 'optionalLearning',
  )?.enabled;

  protected navigate(): void {
    const { Completed, Learning } = NavigationLinks;
    void this.router.navigateByUrl((this.additionalLearningEnabled ? Learning : Completed).link);
  }
}
