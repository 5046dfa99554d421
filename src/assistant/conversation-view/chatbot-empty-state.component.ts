import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ActionButtonComponent } from '../kit/buttons/action-button.component';
import { CustomContainerComponent } from '../kit/containers/custom-container.component';
import { IconComponent } from '../kit/icon/icon.component';
import type { PermissionFeature } from '../start-up/user-detail.mapper';
import { PermissionFeatureKeys, PermissionFeatureState } from '../vocabulary';
import { ChatbotEmptyStateCardGroupComponent } from './chatbot-empty-state-card-group.component';

const ORDER_FOR_OTHERS = [PermissionFeatureState.COMING_SOON, PermissionFeatureState.UNGRANTED];

/** Greets the user, and shows what the assistant can do here, what is to come and what the plan leaves out. */
@Component({
  selector: 'qzv-ai-chatbot-empty-state',
  imports: [
    ActionButtonComponent,
    ChatbotEmptyStateCardGroupComponent,
    CustomContainerComponent,
    IconComponent,
    TranslatePipe,
  ],
  templateUrl: './chatbot-empty-state.component.html',
  styleUrl: './chatbot-empty-state.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatbotEmptyStateComponent {
  readonly name = input('');
  readonly features = input<PermissionFeature[]>([]);

  /** Smart analysis has a panel of its own. */
  private readonly visibleFeatures = computed(() =>
    this.features().filter(({ code }) => code !== PermissionFeatureKeys.SMART_ANALYSIS),
  );
  protected readonly grantedCards = computed(() =>
    this.visibleFeatures().filter(({ state }) => state === PermissionFeatureState.GRANTED),
  );
  protected readonly otherCards = computed(() =>
    ORDER_FOR_OTHERS.flatMap((state) => this.visibleFeatures().filter((feature) => feature.state === state)),
  );
}
