import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ActionButtonComponent } from '../kit/buttons/action-button.component';
import { SimpleCardComponent } from '../kit/containers/simple-card.component';
import type { PermissionFeature } from '../start-up/user-detail.mapper';
import { PermissionFeatureState } from '../vocabulary';

@Component({
  selector: 'qzv-ai-chatbot-empty-state-card-group',
  imports: [ActionButtonComponent, SimpleCardComponent, TranslatePipe],
  template: `
    @for (card of cards(); track card.code) {
      @let title = 'empty_state.cards.' + card.code + '.title' | translate;
      <qzv-ai-simple-card
        role="group"
        [attr.aria-label]="title"
        [class]="'card card--' + card.state + '-state'"
        [title]="title"
        [description]="'empty_state.cards.' + card.code + '.subtitle' | translate"
        [disabled]="card.state !== State.GRANTED"
      >
        <qzv-ai-action-button main size="L" [iconName]="card.icon">
          @if (card.state !== State.GRANTED) {
            <qzv-ai-action-button
              badge
              size="XS"
              [iconName]="card.state === State.COMING_SOON ? 'Barrier' : 'Padlock'"
              [tooltipText]="'empty_state.states.' + card.state | translate"
            />
          }
        </qzv-ai-action-button>
      </qzv-ai-simple-card>
    }
  `,
  styles: `
    @use '../kit/palette' as *;

    :host {
      display: grid;
      grid-template-columns: repeat(3, minmax(0, 1fr));
      gap: 8px;
    }

    @media (width <= 904px) {
      :host {
        grid-template-columns: repeat(2, minmax(0, 1fr));
      }
    }

    @media (width <= 599px) {
      :host {
        grid-template-columns: minmax(0, 1fr);
      }
    }

    .card {
      --qzv-ai-action-button-background-color: white;
      --qzv-ai-action-button-icon-color: #{$grey-500};
    }

    .card--granted-state {
      --qzv-ai-action-button-background-color: color-mix(in srgb, #{$brand-300} 10%, transparent);
      --qzv-ai-action-button-icon-color: #{$brand-300};
    }

    [badge] {
      --qzv-ai-action-button-background-color: #{$grey-100};
      --qzv-ai-action-button-icon-color: #{$brand-300};
    }

    .card--coming_soon-state [badge] {
      --qzv-ai-action-button-background-color: #{$brand-200};
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatbotEmptyStateCardGroupComponent {
  readonly cards = input.required<PermissionFeature[]>();
  protected readonly State = PermissionFeatureState;
}
