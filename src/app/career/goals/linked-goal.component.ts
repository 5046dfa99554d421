import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { I18nPipe, NavigationLinks, SettingsService } from '@app/core';
import { OrvelIconComponent, ProgressBarComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { GoalService } from './goal.service';

/** The goal that an appraisal is about, and the way to its page. */
@Component({
  selector: 'orvel-linked-goal',
  imports: [I18nPipe, LoadingComponent, OrvelIconComponent, ProgressBarComponent, RouterLink],
  template: `
    @if (goal.value(); as details) {
      @let name = 'tile.goal' | i18n;
      <div class="line">
        <orvel-icon type="filled" icon="target" />
        <div class="text">
          <p>{{ 'career.goals.linked-goal' | i18n: { goal: name } }}</p>
          <h3>{{ details.title }}</h3>
        </div>
        <a [routerLink]="[goalsLink, details.id]">
          <span>{{ 'career.goals.go-to-goal' | i18n: { goal: name.toLowerCase() } }}</span>
          <orvel-icon icon="chevron-right" />
        </a>
      </div>
      <orvel-progress-bar
        [completedPercentage]="details.completedPercentage"
        [showDefaultThemeBackground]="isDefaultTheme()"
      />
    } @else {
      <orvel-loading [of]="goal" />
    }
  `,
  styleUrl: './linked-goal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LinkedGoalComponent {
  private readonly goalService = inject(GoalService);

  readonly id = input.required<number>();

  protected readonly goalsLink = NavigationLinks.Goals.link;
  protected readonly isDefaultTheme = toSignal(inject(SettingsService).defaultThemeColorApplied$, {
    initialValue: false,
  });
  protected readonly goal = new Loaded(() => this.goalService.getGoalById(this.id()));
}
