import { ChangeDetectionStrategy, Component, computed, inject, input, numberAttribute } from '@angular/core';
import { Router } from '@angular/router';
import { NavigationLinks, SettingsService } from '@app/core';
import { ViewHeaderComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, LoadingComponent, PageComponent } from '@app/widgets/components';
import { of } from 'rxjs';
import { CompanyService } from './company.service';
import { SurveyComponent } from './survey.component';

/** A survey of the company on a page of its own. */
@Component({
  selector: 'orvel-survey-page',
  imports: [EmptyStateComponent, LoadingComponent, PageComponent, SurveyComponent, ViewHeaderComponent],
  template: `
    <orvel-page fullWidth>
      <orvel-view-header type="secondary" [title]="survey()?.title ?? 'company.questions-for-you'" />
      @if (surveys.value()) {
        @for (survey of survey() ? [survey()!] : []; track survey.id) {
          <orvel-survey [survey]="survey" (onClose)="leave()" />
        } @empty {
          <orvel-empty-state
            imageUrl="/assets/images/shared/empty-state/empty-state-evaluations.png"
            title="company.survey-empty-title"
            subtitle="company.survey-empty-subtitle"
          />
        }
      } @else {
        <orvel-loading [of]="surveys" />
      }
    </orvel-page>
  `,
  styles: `
    orvel-survey {
      max-width: 72rem;
      margin-inline: auto;
      padding-bottom: var(--orvel-space-8);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SurveyPageComponent {
  private readonly companyService = inject(CompanyService);
  private readonly router = inject(Router);
  private readonly settingsService = inject(SettingsService);

  readonly surveyId = input.required({ transform: numberAttribute });
  protected readonly surveys = new Loaded(() =>
    this.settingsService.isSettingEnabled('surveys') ? this.companyService.getSurveyTiles() : of([]),
  );
  protected readonly survey = computed(() => this.surveys.value()?.find(({ id }) => id === this.surveyId()));

  protected leave(): void {
    void this.router.navigateByUrl(NavigationLinks.QuestionsForYou.link);
  }
}
